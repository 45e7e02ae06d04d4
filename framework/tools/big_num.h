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

/// A boost of the earnings between two times: adds `multiple` ten-thousandths.
struct OfflineAdd {
    int starTime = 0;
    int endTime = 0;
    int multiple = 0;
};

/// Calculates with large amounts and formats them in short form, such as 1.23K.
class BigNumExtension {
public:
    /// Sets the symbols by their number of digits, such as {{3, "K"}, {6, "M"}}. The first number is the step between
    /// all symbols. Call this once, before amounts are formatted.
    static void SetBigNumSymbol(std::map<int, std::string> symbols);
    /// Returns an amount as up to four characters and a symbol, such as 1.23K. Logs a warning and returns an empty
    /// string if no symbols are set.
    static std::string BigToString(const BigInteger& amount);
    /// The reverse of BigToString: returns the digits of the amount in hundredths. 1.5K gives 150000.
    static std::string GetLargeNumStr(std::string_view shown);

    /// Parses a whole number, and returns 0 if the text isn't one. `cutsFraction` ignores everything behind the decimal
    /// point, `isInUnits` converts units to hundredths.
    static BigInteger GetPowByString(std::string_view text, bool cutsFraction, bool isInUnits);
    /// Returns the number without its decimal point, and sets `digits` to the number of decimals: 1.25 gives 125 and 2.
    static BigInteger FloatToInt(float value, int& digits);
    /// Returns the number of digits before the decimal point, minus one: 2 for 100 to 999 units.
    static int GetDigit(const BigInteger& amount);

    /// Returns a / b, or 0 if either is 0.
    static float Division(const BigInteger& a, const BigInteger& b);
    static BigInteger DivideBy(const BigInteger& amount, float divisor);
    /// Multiplies an amount exactly by the factor as it is written in decimal, so 0.1 is really a tenth.
    static BigInteger MulityWithFloat(const BigInteger& amount, double factor);
    static BigInteger MulityWithFloat(const BigInteger& amount, float factor);
    /// Multiplies an amount by a factor. Returns 1, the smallest amount, if the result would be 0.
    static BigInteger MulityWithTest(const BigInteger& amount, float factor);
    static BigInteger Pow(const BigInteger& amount, float exponent);

    // Calculate in decimal with 15 significant digits, so that 0.1 * 3 is 0.3.
    static double MultiplyFloat(double x, double y);
    static double ReductDouble(double x, double y);

    /// Returns the earnings from `start` to `end`, at `perUnit` for each unit of time, including boosts.
    static BigInteger OfflineGain(int start, int end, const BigInteger& perUnit, std::span<const OfflineAdd> boosts);
};

}  // namespace framework
