#pragma once
#include "framework/framework.h"

#include <boost/multiprecision/cpp_int.hpp>

#include <map>
#include <span>
#include <string>
#include <string_view>

namespace framework {

/// An amount of any size, in hundredths of a unit.
using BigInteger = boost::multiprecision::cpp_int;

/// Earns more between two moments: `multiple` ten-thousandths on top.
struct OfflineAdd {
    int starTime = 0;
    int endTime = 0;
    int multiple = 0;
};

/// Reckons with amounts and shows them short: 1.23K.
class BigNumExtension {
public:
    /// Digits of each step and its symbol; the first step gives the width of all. Once, before anything is shown.
    static void SetBigNumSymbol(std::map<int, std::string> symbols);
    /// Up to four characters and a symbol; empty, with a line, before the symbols are known.
    static std::string BigToString(const BigInteger& amount);
    /// The way back: the digits, in hundredths, of an amount that is shown like that. 1.5K is 150000.
    static std::string GetLargeNumStr(std::string_view shown);

    /// Text of a whole number, or of its part before the point; 0 when it is none.
    static BigInteger GetPowByString(std::string_view text, bool cutsFraction, bool isInUnits);
    /// The number without its point, and how many digits stood behind that: 1.25 is 125 with 2.
    static BigInteger FloatToInt(float value, int& digits);
    /// Digits of the whole units, less one.
    static int GetDigit(const BigInteger& amount);

    /// a / b; 0 when either is.
    static float Division(const BigInteger& a, const BigInteger& b);
    static BigInteger DivideBy(const BigInteger& amount, float divisor);
    /// Exact to the last digit that the factor is written with.
    static BigInteger MulityWithFloat(const BigInteger& amount, double factor);
    static BigInteger MulityWithFloat(const BigInteger& amount, float factor);
    /// Never less than the smallest amount.
    static BigInteger MulityWithTest(const BigInteger& amount, float factor);
    static BigInteger Pow(const BigInteger& amount, float exponent);

    // As on paper, of 15 digits each: 0.1 * 3 is 0.3.
    static double MultiplyFloat(double x, double y);
    static double ReductDouble(double x, double y);

    /// What was earned from `start` to `end`.
    static BigInteger OfflineGain(int start, int end, const BigInteger& perUnit, std::span<const OfflineAdd> boosts);
};

}  // namespace framework
