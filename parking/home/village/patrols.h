#pragma once
#include "common/tables/table.h"
#include "engine/scene/object.h"
#include "parking/parking.h"

#include <map>
#include <string>
#include <vector>

namespace parking {

/// One point on the way of a car or of somebody who walks. The values are those on the way there.
struct PatrolConfig {
    int id = 0;
    int type = 0;  ///< whose way it is
    int Area = 0;  ///< the place that brings him
    std::string res;
    int patrolId = 0;      ///< its place on the way
    int moveSpeed = 0;     ///< units a second
    double awaitTime = 0;  ///< milliseconds before he sets off
    double turnSpeed = 0;  ///< how much of the turn he makes in a 60th of a second
    std::vector<std::string> elements;
    double range = 0;  ///< so near he has arrived
    int UniqueID() const { return id; }
};
DESCRIBE(PatrolConfig, id, type, Area, res, patrolId, moveSpeed, awaitTime, turnSpeed, elements, range)

/// Goes round and round along its points, and rests at some of them.
class PatrolCharacter : public Component {
public:
    /// In the order of the way. He stands at the first one.
    void SetWay(std::vector<const PatrolConfig*> newWay);

private:
    void Step(float seconds) override;
    void Next();

    std::vector<const PatrolConfig*> way;
    std::vector<Vec3> places;  ///< of its points
    size_t next = 0;
    float waits = 0;  ///< seconds
};

/// Who drives and walks through the village: everybody whose place has its house.
class Patrols {
public:
    explicit Patrols(Object& scene) : scene(scene) {}
    void Refresh();

private:
    Object& scene;
    std::map<int, Ref<Object>> characters;  ///< by type
};

}  // namespace parking
