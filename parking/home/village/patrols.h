#pragma once
#include "common/tables/table.h"
#include "engine/scene/object.h"
#include "parking/parking.h"

#include <map>
#include <string>
#include <vector>

namespace parking {

/// A point on the route of a car or person in the village. Speed and rest apply to the way to this point.
struct PatrolConfig {
    int id = 0;
    int type = 0;  ///< number of the car or person
    int Area = 0;  ///< place whose house must be built before the car or person appears
    std::string res;
    int patrolId = 0;      ///< number of the point on the route
    int moveSpeed = 0;     ///< units a second
    double awaitTime = 0;  ///< milliseconds of rest before the way begins
    double turnSpeed = 0;  ///< fraction of the turn that is made in 1/60 s
    std::vector<std::string> elements;
    double range = 0;  ///< distance at which the point counts as reached
    int UniqueID() const { return id; }
};
DESCRIBE(PatrolConfig, id, type, Area, res, patrolId, moveSpeed, awaitTime, turnSpeed, elements, range)

/// Moves a car or person of the village along a closed route, with rests at some points.
class PatrolCharacter : public Component {
public:
    /// Sets the points of the route in their order, and places the object at the first one.
    void SetWay(std::vector<const PatrolConfig*> newWay);

private:
    void Step(float seconds) override;
    void Next();

    std::vector<const PatrolConfig*> way;
    std::vector<Vec3> places;  ///< positions of the points in `way`
    size_t next = 0;
    float waits = 0;  ///< seconds of rest left
};

/// The cars and people in the village. Each appears when the house of its place is built.
class Patrols {
public:
    explicit Patrols(Object& scene) : scene(scene) {}
    void Refresh();

private:
    Object& scene;
    std::map<int, Ref<Object>> characters;  ///< cars and people in the scene, by PatrolConfig::type
};

}  // namespace parking
