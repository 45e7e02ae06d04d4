#pragma once
#include <string_view>

namespace engine {

/// Selects the description of exactly the type T. Without this tag, records derived from T would use it as well.
template <class T>
struct RecordType {};

/// A record type whose fields are listed once beside it, in its own namespace:
///
///     struct ItemRow { int id = 0; std::string name; };
///     DESCRIBE(ItemRow, id, name)
///
/// Tables, save files, screen templates and the debug console all access records through this list.
template <class T>
concept Described = requires { NameOf(RecordType<T>()); };

/// Calls visit(field name, member pointer) for every field, in order.
template <Described T, class Visit>
constexpr void ForEachField(Visit&& visit) {
    VisitFields(RecordType<T>(), visit);
}

}  // namespace engine

// Applies a macro to each argument. 4 * 4 * 4 * 4 rescans are enough for more than 250 fields.
#define DESCRIBE_SCAN(...) DESCRIBE_SCAN1(DESCRIBE_SCAN1(DESCRIBE_SCAN1(DESCRIBE_SCAN1(__VA_ARGS__))))
#define DESCRIBE_SCAN1(...) DESCRIBE_SCAN2(DESCRIBE_SCAN2(DESCRIBE_SCAN2(DESCRIBE_SCAN2(__VA_ARGS__))))
#define DESCRIBE_SCAN2(...) DESCRIBE_SCAN3(DESCRIBE_SCAN3(DESCRIBE_SCAN3(DESCRIBE_SCAN3(__VA_ARGS__))))
#define DESCRIBE_SCAN3(...) DESCRIBE_SCAN4(DESCRIBE_SCAN4(DESCRIBE_SCAN4(DESCRIBE_SCAN4(__VA_ARGS__))))
#define DESCRIBE_SCAN4(...) __VA_ARGS__
#define DESCRIBE_AGAIN() DESCRIBE_EACH
#define DESCRIBE_PARENS ()
#define DESCRIBE_EACH(Type, field, ...)            \
    visit(std::string_view(#field), &Type::field); \
    __VA_OPT__(DESCRIBE_AGAIN DESCRIBE_PARENS(Type, __VA_ARGS__))

#define DESCRIBE(Type, ...)                                                                          \
    [[maybe_unused]] constexpr std::string_view NameOf(::engine::RecordType<Type>) { return #Type; } \
    template <class Visit>                                                                           \
    constexpr void VisitFields(::engine::RecordType<Type>, Visit& visit) {                           \
        __VA_OPT__(DESCRIBE_SCAN(DESCRIBE_EACH(Type, __VA_ARGS__)))                                  \
    }
