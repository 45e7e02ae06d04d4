#pragma once
#include "tools/levels/parking/plan.h"

namespace levels::courtyard {

/// How a yard has turned out, and how people fare there.
struct Measured {
    Wish wish;
    std::string line;  ///< of list.csv
    double cars = 0;
    double search = 0;    ///< cars one must look at before finding one that can leave
    double careless = 0;  ///< swipes of a careless player for each that is needed
};
std::vector<Measured> Measure(const std::vector<Wish>& wishes);

/// The whole list.csv.
std::string ListOf(const std::vector<Measured>& yards);

/// By kind of yard and stretch of the way, as a table for people to read.
void PrintCurve(const std::vector<Measured>& yards);

}  // namespace levels::courtyard
