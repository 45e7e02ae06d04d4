set(folder ${CMAKE_CURRENT_LIST_DIR})
file(GLOB sources CONFIGURE_DEPENDS ${folder}/*.cpp ${folder}/*.h)
list(FILTER sources EXCLUDE REGEX "main.cpp$")
add_library(packing STATIC ${sources})
target_link_libraries(packing PUBLIC engine PkgConfig::ART)

add_executable(packer ${folder}/main.cpp)
target_link_libraries(packer PRIVATE packing)

# Packs content/ for the game, once for all builds. The packer finds out by itself what has changed.
# The pack of each game includes the shared content, which is packed first.
add_custom_target(content ALL)
foreach(game common ${GAMES})
    add_custom_target(${game}_content COMMENT "Packing ${game}" VERBATIM COMMAND ${KEEP_MEMORY} $<TARGET_FILE:packer>
        ${CMAKE_SOURCE_DIR}/content ${game} ${CMAKE_SOURCE_DIR}/build/${game}.pack ${CMAKE_SOURCE_DIR}/build/sound)
    add_dependencies(content ${game}_content)
    if(NOT game STREQUAL common)
        add_dependencies(${game}_content common_content)
    endif()
endforeach()

file(GLOB tests CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/tests/tools/packer/*.cpp)
if(tests)
    add_executable(packer_tests ${tests})
    target_link_libraries(packer_tests PRIVATE packing GTest::gmock GTest::gtest_main)
    add_test(NAME packer COMMAND packer_tests WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
endif()
