using static Tolvik.Games.Ungraded.CakeDecorating.ShapeType;

namespace Tolvik.Games.Ungraded.CakeDecorating;

/// <summary>All pictures, in rows of five: the first question shows one of the first row, the fifth one of the last.</summary>
public static class CakePictures
{
    public static IReadOnlyList<CakePicture[]> Rows { get; } =
    [
        [
            new("circle ball", [6, 7, 11],
                [new(HALF_CIRCLE_UP, 0, 0), new(HALF_CIRCLE_DOWN, 0, 2)],
                [
                    [HALF_CIRCLE_UP, HALF_CIRCLE_DOWN],
                    [HALF_CIRCLE_LEFT, HALF_CIRCLE_RIGHT],
                    [QUAD_CIRCLE_NXPY, QUAD_CIRCLE_PXPY, QUAD_CIRCLE_NXNY, QUAD_CIRCLE_PXNY],
                ]),
            new("fishes", [6, 7, 11],
                [new(ISOCELES_TRIANGLE_LEFT, 0, 0), new(ISOCELES_TRIANGLE_LEFT, 2, 0)],
                [
                    [RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_NXNY, ISOCELES_TRIANGLE_LEFT],
                ]),
            new("hexagon gem", [6, 7],
                [
                    new(QUAD_GRID_TRIANGLE_HORIZONTAL_NXPY, 0, 1), new(QUAD_GRID_TRIANGLE_HORIZONTAL_PXPY, 2, 1),
                    new(RECTANGLE_HORIZONTAL, 0, 2), new(QUAD_GRID_TRIANGLE_HORIZONTAL_NXNY, 0, 4),
                    new(QUAD_GRID_TRIANGLE_HORIZONTAL_PXNY, 2, 4),
                ],
                [
                    [
                        RECTANGLE_HORIZONTAL, QUAD_GRID_TRIANGLE_HORIZONTAL_NXPY, QUAD_GRID_TRIANGLE_HORIZONTAL_NXNY,
                        QUAD_GRID_TRIANGLE_HORIZONTAL_PXPY, QUAD_GRID_TRIANGLE_HORIZONTAL_PXNY,
                    ],
                    [
                        SQUARE, SQUARE, QUAD_GRID_TRIANGLE_HORIZONTAL_NXPY, QUAD_GRID_TRIANGLE_HORIZONTAL_NXNY,
                        QUAD_GRID_TRIANGLE_HORIZONTAL_PXPY, QUAD_GRID_TRIANGLE_HORIZONTAL_PXNY,
                    ],
                    [
                        RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_PXPY, RIGHT_TRIANGLE_PXNY,
                        QUAD_GRID_TRIANGLE_HORIZONTAL_NXPY, QUAD_GRID_TRIANGLE_HORIZONTAL_NXNY, QUAD_GRID_TRIANGLE_HORIZONTAL_PXPY,
                        QUAD_GRID_TRIANGLE_HORIZONTAL_PXNY,
                    ],
                ]),
            new("cross", [6, 5, 7],
                [new(SQUARE, 2, 0), new(SQUARE, 0, 2), new(SQUARE, 2, 2), new(SQUARE, 4, 2), new(SQUARE, 2, 4)],
                [
                    [SQUARE, SQUARE, SQUARE, SQUARE, SQUARE],
                    [SQUARE, SQUARE, SQUARE, RECTANGLE_HORIZONTAL],
                    [
                        SQUARE, SQUARE, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_PXNY,
                    ],
                ]),
            new("fountain", [6, 7, 11, 12],
                [new(HALF_CIRCLE_UP, 0, 0), new(TRAPEZOID_UP, 0, 2)],
                [
                    [HALF_CIRCLE_UP, TRAPEZOID_UP],
                    [
                        QUAD_CIRCLE_NXPY, QUAD_CIRCLE_PXPY, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL,
                        QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXPY,
                    ],
                ]),
        ],
        [
            new("magic cube", [6, 7, 11],
                [new(RECTANGLE_HORIZONTAL, 0, 0), new(RECTANGLE_HORIZONTAL, 0, 2)],
                [
                    [
                        TRAPEZOID_UP, TRAPEZOID_DOWN, QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_NXNY,
                        QUAD_GRID_TRIANGLE_VERTICAL_PXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                    ],
                ]),
            new("water gun", [6],
                [
                    new(RECTANGLE_HORIZONTAL, 0, 0), new(SQUARE, 4, 0), new(QUAD_CIRCLE_PXPY, 6, 0), new(RECTANGLE_VERTICAL, 0, 2),
                    new(QUAD_GRID_TRIANGLE_VERTICAL_PXNY, 2, 2),
                ],
                [
                    [QUAD_CIRCLE_PXPY, SQUARE, RECTANGLE_HORIZONTAL, RECTANGLE_VERTICAL, QUAD_GRID_TRIANGLE_VERTICAL_PXNY],
                    [
                        QUAD_CIRCLE_PXPY, SQUARE, SQUARE, SQUARE, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                    ],
                    [
                        QUAD_CIRCLE_PXPY, SQUARE, SQUARE, SQUARE, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_PXPY,
                        RIGHT_TRIANGLE_PXNY, QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                    ],
                ]),
            new("up arrow", [6, 7],
                [
                    new(RIGHT_TRIANGLE_NXPY, 0, 0), new(RIGHT_TRIANGLE_PXPY, 2, 0), new(HALF_GRID_RECTANGLE_VERTICAL, 1, 2),
                    new(HALF_GRID_RECTANGLE_VERTICAL, 2, 2), new(HALF_GRID_RECTANGLE_VERTICAL, 1, 4),
                    new(HALF_GRID_RECTANGLE_VERTICAL, 2, 4),
                ],
                [
                    [
                        HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_PXPY,
                    ],
                    [
                        HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, QUAD_GRID_TRIANGLE_VERTICAL_NXPY,
                        QUAD_GRID_TRIANGLE_VERTICAL_NXNY, QUAD_GRID_TRIANGLE_VERTICAL_PXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                        ISOCELES_TRIANGLE_UP,
                    ],
                ]),
            new("baby car", [6, 7, 11, 12],
                [new(RIGHT_TRIANGLE_NXPY, 0, 0), new(QUAD_CIRCLE_PXPY, 2, 0), new(HALF_CIRCLE_DOWN, 0, 2)],
                [
                    [HALF_CIRCLE_DOWN, QUAD_CIRCLE_PXPY, RIGHT_TRIANGLE_NXPY],
                    [QUAD_CIRCLE_PXPY, QUAD_CIRCLE_NXNY, QUAD_CIRCLE_PXNY, RIGHT_TRIANGLE_NXPY],
                ]),
            new("boat", [1, 2, 3, 7],
                [new(EQUAL_TRIANGLE_UP, 0, 0), new(EQUAL_TRIANGLE_DOWN, 0, 6), new(SQUARE, 0, 2), new(SQUARE, 0, 4)],
                [
                    [SQUARE, SQUARE, EQUAL_TRIANGLE_UP, EQUAL_TRIANGLE_DOWN],
                    [
                        HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, EQUAL_TRIANGLE_UP, EQUAL_TRIANGLE_DOWN,
                    ],
                    [
                        HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_NXNY,
                        QUAD_GRID_TRIANGLE_VERTICAL_PXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                    ],
                ]),
        ],
        [
            new("ice cream", [1, 2, 6, 7],
                [
                    new(HALF_CIRCLE_UP, 0, 0), new(RECTANGLE_HORIZONTAL, 0, 2), new(RECTANGLE_HORIZONTAL, 0, 4),
                    new(HALF_GRID_RECTANGLE_VERTICAL, 1, 6), new(HALF_GRID_RECTANGLE_VERTICAL, 2, 6),
                ],
                [
                    [
                        HALF_CIRCLE_UP, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, RECTANGLE_HORIZONTAL,
                        RECTANGLE_HORIZONTAL,
                    ],
                    [HALF_CIRCLE_UP, SQUARE, SQUARE, SQUARE, SQUARE, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL],
                    [
                        HALF_CIRCLE_UP, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, RECTANGLE_VERTICAL,
                        RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_PXPY, RIGHT_TRIANGLE_PXNY,
                    ],
                ]),
            new("machine", [6],
                [
                    new(RECTANGLE_VERTICAL, 2, 0), new(QUAD_GRID_TRIANGLE_VERTICAL_NXNY, 0, 2),
                    new(QUAD_GRID_TRIANGLE_VERTICAL_PXNY, 5, 2), new(HALF_GRID_RECTANGLE_VERTICAL, 1, 2),
                    new(HALF_GRID_RECTANGLE_VERTICAL, 4, 2), new(HALF_GRID_RECTANGLE_VERTICAL, 1, 4),
                    new(HALF_GRID_RECTANGLE_VERTICAL, 4, 4), new(QUAD_GRID_TRIANGLE_VERTICAL_NXPY, 1, 0),
                    new(QUAD_GRID_TRIANGLE_VERTICAL_PXPY, 4, 0),
                ],
                [
                    [
                        HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, RECTANGLE_VERTICAL, QUAD_GRID_TRIANGLE_VERTICAL_NXPY,
                        QUAD_GRID_TRIANGLE_VERTICAL_NXNY, QUAD_GRID_TRIANGLE_VERTICAL_PXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                    ],
                    [
                        SQUARE, SQUARE, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_NXNY,
                        QUAD_GRID_TRIANGLE_VERTICAL_PXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                    ],
                    [
                        SQUARE, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, TRAPEZOID_DOWN,
                        QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXPY,
                        QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                    ],
                ]),
            new("house", [6, 7],
                [new(ISOCELES_TRIANGLE_UP, 0, 0), new(RECTANGLE_HORIZONTAL, 0, 2), new(RECTANGLE_HORIZONTAL, 0, 4)],
                [
                    [
                        RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_NXNY,
                        RIGHT_TRIANGLE_PXPY, RIGHT_TRIANGLE_PXPY, RIGHT_TRIANGLE_PXPY, RIGHT_TRIANGLE_PXNY, RIGHT_TRIANGLE_PXNY,
                    ],
                    [ISOCELES_TRIANGLE_UP, ISOCELES_TRIANGLE_UP, ISOCELES_TRIANGLE_DOWN, ISOCELES_TRIANGLE_LEFT, ISOCELES_TRIANGLE_RIGHT],
                    [
                        RECTANGLE_VERTICAL, QUAD_GRID_TRIANGLE_HORIZONTAL_NXPY, QUAD_GRID_TRIANGLE_HORIZONTAL_NXPY,
                        QUAD_GRID_TRIANGLE_HORIZONTAL_NXNY, QUAD_GRID_TRIANGLE_HORIZONTAL_NXNY, QUAD_GRID_TRIANGLE_HORIZONTAL_PXPY,
                        QUAD_GRID_TRIANGLE_HORIZONTAL_PXPY, QUAD_GRID_TRIANGLE_HORIZONTAL_PXNY, QUAD_GRID_TRIANGLE_HORIZONTAL_PXNY,
                        ISOCELES_TRIANGLE_UP,
                    ],
                ]),
            new("rocket", [6, 7],
                [
                    new(ISOCELES_TRIANGLE_UP, 0, 0), new(TRAPEZOID_UP, 0, 2), new(EQUAL_TRIANGLE_DOWN, 0, 4),
                    new(EQUAL_TRIANGLE_DOWN, 2, 4),
                ],
                [
                    [TRAPEZOID_UP, EQUAL_TRIANGLE_DOWN, EQUAL_TRIANGLE_DOWN, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_PXPY],
                    [
                        HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_PXPY,
                        QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_NXNY, QUAD_GRID_TRIANGLE_VERTICAL_NXNY,
                        QUAD_GRID_TRIANGLE_VERTICAL_PXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXNY, QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                    ],
                    [
                        EQUAL_TRIANGLE_UP, EQUAL_TRIANGLE_UP, EQUAL_TRIANGLE_DOWN, EQUAL_TRIANGLE_DOWN, RIGHT_TRIANGLE_NXPY,
                        RIGHT_TRIANGLE_PXPY, QUAD_GRID_TRIANGLE_VERTICAL_NXNY, QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                    ],
                ]),
            new("ship", [5, 6],
                [
                    new(TRAPEZOID_UP, 2, 2), new(RECTANGLE_HORIZONTAL, 2, 4), new(RIGHT_TRIANGLE_NXNY, 0, 4),
                    new(RIGHT_TRIANGLE_PXNY, 6, 4), new(HALF_GRID_RECTANGLE_VERTICAL, 4, 0),
                ],
                [
                    [HALF_GRID_RECTANGLE_VERTICAL, RECTANGLE_HORIZONTAL, TRAPEZOID_UP, RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_PXNY],
                    [
                        HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, TRAPEZOID_UP, RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_PXNY,
                    ],
                    [
                        HALF_GRID_RECTANGLE_VERTICAL, EQUAL_TRIANGLE_UP, EQUAL_TRIANGLE_UP, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_PXPY,
                        QUAD_GRID_TRIANGLE_VERTICAL_NXNY, QUAD_GRID_TRIANGLE_VERTICAL_PXNY, ISOCELES_TRIANGLE_DOWN, ISOCELES_TRIANGLE_DOWN,
                    ],
                ]),
        ],
        [
            new("flower pot", [1, 2],
                [
                    new(HALF_CIRCLE_UP, 0, 0), new(HALF_CIRCLE_DOWN, 0, 2), new(QUAD_GRID_TRIANGLE_VERTICAL_NXPY, 1, 4),
                    new(QUAD_GRID_TRIANGLE_VERTICAL_PXPY, 2, 4), new(RECTANGLE_HORIZONTAL, 0, 6), new(TRAPEZOID_DOWN, 0, 8),
                ],
                [
                    [
                        HALF_CIRCLE_UP, HALF_CIRCLE_DOWN, SQUARE, SQUARE, TRAPEZOID_DOWN, QUAD_GRID_TRIANGLE_VERTICAL_NXPY,
                        QUAD_GRID_TRIANGLE_VERTICAL_PXPY,
                    ],
                    [
                        HALF_CIRCLE_LEFT, HALF_CIRCLE_RIGHT, TRAPEZOID_DOWN, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_NXNY,
                        RIGHT_TRIANGLE_PXPY, RIGHT_TRIANGLE_PXNY, QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXPY,
                    ],
                    [
                        QUAD_CIRCLE_NXPY, QUAD_CIRCLE_PXPY, QUAD_CIRCLE_NXNY, QUAD_CIRCLE_PXNY, TRAPEZOID_DOWN, RIGHT_TRIANGLE_NXNY,
                        RIGHT_TRIANGLE_PXNY, QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXPY, ISOCELES_TRIANGLE_UP,
                    ],
                ]),
            new("car", [5, 6],
                [
                    new(TRAPEZOID_UP, 2, 0), new(TRAPEZOID_UP, 0, 2), new(TRAPEZOID_UP, 4, 2),
                    new(QUAD_GRID_TRIANGLE_VERTICAL_NXNY, 3, 2), new(QUAD_GRID_TRIANGLE_VERTICAL_PXNY, 4, 2),
                    new(HALF_GRID_RECTANGLE_VERTICAL, 1, 4), new(HALF_GRID_RECTANGLE_VERTICAL, 2, 4),
                    new(HALF_GRID_RECTANGLE_VERTICAL, 5, 4), new(HALF_GRID_RECTANGLE_VERTICAL, 6, 4),
                ],
                [
                    [
                        HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, TRAPEZOID_UP, TRAPEZOID_UP, TRAPEZOID_UP, QUAD_GRID_TRIANGLE_VERTICAL_NXNY,
                        QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                    ],
                ]),
            new("road lamp", [1],
                [
                    new(QUAD_CIRCLE_NXPY, 2, 0), new(SQUARE, 4, 0), new(EQUAL_TRIANGLE_RIGHT, 6, 0),
                    new(HALF_GRID_RECTANGLE_VERTICAL, 2, 2), new(TRAPEZOID_UP, 0, 4), new(HALF_CIRCLE_DOWN, 0, 6),
                ],
                [
                    [HALF_CIRCLE_DOWN, QUAD_CIRCLE_NXPY, SQUARE, HALF_GRID_RECTANGLE_VERTICAL, TRAPEZOID_UP, EQUAL_TRIANGLE_RIGHT],
                    [
                        QUAD_CIRCLE_NXPY, QUAD_CIRCLE_NXNY, QUAD_CIRCLE_PXNY, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, TRAPEZOID_UP, EQUAL_TRIANGLE_RIGHT,
                    ],
                    [
                        HALF_CIRCLE_DOWN, QUAD_CIRCLE_NXPY, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL,
                        HALF_GRID_RECTANGLE_VERTICAL, EQUAL_TRIANGLE_UP, EQUAL_TRIANGLE_UP, EQUAL_TRIANGLE_RIGHT,
                        QUAD_GRID_TRIANGLE_VERTICAL_NXNY, QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                    ],
                ]),
            new("castle", [5, 6],
                [
                    new(QUAD_GRID_TRIANGLE_VERTICAL_NXPY, 3, 0), new(QUAD_GRID_TRIANGLE_VERTICAL_PXPY, 4, 0),
                    new(EQUAL_TRIANGLE_UP, 0, 2), new(TRAPEZOID_UP, 2, 2), new(EQUAL_TRIANGLE_UP, 6, 2), new(RECTANGLE_HORIZONTAL, 0, 4),
                    new(RECTANGLE_HORIZONTAL, 4, 4),
                ],
                [
                    [
                        RECTANGLE_HORIZONTAL, RECTANGLE_HORIZONTAL, EQUAL_TRIANGLE_UP, EQUAL_TRIANGLE_UP, EQUAL_TRIANGLE_UP,
                        EQUAL_TRIANGLE_UP, QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_NXNY,
                        QUAD_GRID_TRIANGLE_VERTICAL_PXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXNY,
                    ],
                    [
                        RECTANGLE_HORIZONTAL, TRAPEZOID_UP, EQUAL_TRIANGLE_UP, EQUAL_TRIANGLE_UP, RIGHT_TRIANGLE_NXPY,
                        RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_PXPY, RIGHT_TRIANGLE_PXNY, QUAD_GRID_TRIANGLE_VERTICAL_NXPY,
                        QUAD_GRID_TRIANGLE_VERTICAL_PXPY,
                    ],
                    [
                        SQUARE, SQUARE, RECTANGLE_HORIZONTAL, TRAPEZOID_UP, QUAD_GRID_TRIANGLE_VERTICAL_NXPY,
                        QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXPY,
                        QUAD_GRID_TRIANGLE_VERTICAL_PXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXPY,
                    ],
                ]),
            new("satellite", [0, 1, 5, 6],
                [
                    new(SQUARE, 0, 2), new(TRAPEZOID_UP, 2, 2), new(SQUARE, 6, 2), new(HALF_CIRCLE_DOWN, 2, 4),
                    new(HALF_GRID_RECTANGLE_HORIZONTAL, 0, 1), new(HALF_GRID_RECTANGLE_HORIZONTAL, 6, 1),
                    new(HALF_GRID_RECTANGLE_HORIZONTAL, 0, 4), new(HALF_GRID_RECTANGLE_HORIZONTAL, 6, 4),
                ],
                [
                    [
                        QUAD_CIRCLE_NXNY, QUAD_CIRCLE_PXNY, SQUARE, SQUARE, HALF_GRID_RECTANGLE_HORIZONTAL,
                        HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL, TRAPEZOID_UP,
                    ],
                    [
                        HALF_CIRCLE_DOWN, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL,
                        HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, TRAPEZOID_UP,
                    ],
                    [
                        HALF_CIRCLE_DOWN, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL,
                        HALF_GRID_RECTANGLE_HORIZONTAL, TRAPEZOID_UP, RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_PXPY,
                        RIGHT_TRIANGLE_PXPY,
                    ],
                ]),
        ],
        [
            new("lion", [5, 6],
                [
                    new(HALF_CIRCLE_LEFT, 0, 0), new(QUAD_CIRCLE_PXPY, 2, 0), new(RECTANGLE_HORIZONTAL, 2, 2),
                    new(EQUAL_TRIANGLE_RIGHT, 6, 2), new(QUAD_GRID_TRIANGLE_VERTICAL_PXPY, 6, 0),
                    new(QUAD_GRID_TRIANGLE_VERTICAL_NXNY, 3, 4), new(QUAD_GRID_TRIANGLE_VERTICAL_NXNY, 5, 4),
                ],
                [
                    [
                        HALF_CIRCLE_UP, QUAD_CIRCLE_NXNY, EQUAL_TRIANGLE_RIGHT, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_NXNY,
                        RIGHT_TRIANGLE_PXPY, RIGHT_TRIANGLE_PXNY, QUAD_GRID_TRIANGLE_VERTICAL_NXNY, QUAD_GRID_TRIANGLE_VERTICAL_NXNY,
                        QUAD_GRID_TRIANGLE_VERTICAL_PXPY,
                    ],
                    [
                        QUAD_CIRCLE_NXPY, QUAD_CIRCLE_PXPY, QUAD_CIRCLE_NXNY, SQUARE, SQUARE, QUAD_GRID_TRIANGLE_VERTICAL_NXNY,
                        QUAD_GRID_TRIANGLE_VERTICAL_NXNY, QUAD_GRID_TRIANGLE_VERTICAL_PXPY, QUAD_GRID_TRIANGLE_HORIZONTAL_PXPY,
                        QUAD_GRID_TRIANGLE_HORIZONTAL_PXNY,
                    ],
                ]),
            new("duck", [5, 6],
                [
                    new(RIGHT_TRIANGLE_NXPY, 0, 0), new(QUAD_CIRCLE_PXPY, 2, 0), new(QUAD_GRID_TRIANGLE_HORIZONTAL_NXPY, 6, 1),
                    new(TRAPEZOID_DOWN, 2, 2), new(QUAD_GRID_TRIANGLE_VERTICAL_NXPY, 5, 2), new(RIGHT_TRIANGLE_PXNY, 6, 2),
                    new(QUAD_GRID_TRIANGLE_VERTICAL_NXNY, 4, 4), new(QUAD_GRID_TRIANGLE_VERTICAL_NXNY, 5, 4),
                ],
                [
                    [
                        QUAD_CIRCLE_PXPY, TRAPEZOID_DOWN, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_PXNY, QUAD_GRID_TRIANGLE_VERTICAL_NXPY,
                        QUAD_GRID_TRIANGLE_VERTICAL_NXNY, QUAD_GRID_TRIANGLE_VERTICAL_NXNY, QUAD_GRID_TRIANGLE_HORIZONTAL_NXPY,
                    ],
                    [
                        QUAD_CIRCLE_PXPY, HALF_GRID_RECTANGLE_VERTICAL, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_PXPY,
                        RIGHT_TRIANGLE_PXNY, QUAD_GRID_TRIANGLE_VERTICAL_NXNY, QUAD_GRID_TRIANGLE_VERTICAL_NXNY,
                        QUAD_GRID_TRIANGLE_VERTICAL_NXNY, QUAD_GRID_TRIANGLE_HORIZONTAL_NXPY,
                    ],
                ]),
            new("fox", [0, 5],
                [
                    new(RIGHT_TRIANGLE_PXPY, 0, 0), new(RIGHT_TRIANGLE_NXPY, 2, 0), new(RECTANGLE_HORIZONTAL, 0, 2),
                    new(QUAD_GRID_TRIANGLE_HORIZONTAL_PXNY, 8, 3), new(RIGHT_TRIANGLE_NXNY, 0, 4), new(RECTANGLE_HORIZONTAL, 2, 4),
                    new(EQUAL_TRIANGLE_RIGHT, 6, 4), new(HALF_GRID_RECTANGLE_VERTICAL, 2, 6), new(HALF_GRID_RECTANGLE_VERTICAL, 6, 6),
                ],
                [
                    [
                        HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, RECTANGLE_HORIZONTAL, RECTANGLE_HORIZONTAL,
                        EQUAL_TRIANGLE_RIGHT, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_PXPY,
                        QUAD_GRID_TRIANGLE_HORIZONTAL_PXNY,
                    ],
                    [
                        SQUARE, SQUARE, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, RECTANGLE_HORIZONTAL,
                        EQUAL_TRIANGLE_RIGHT, RIGHT_TRIANGLE_NXPY, RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_PXPY,
                        QUAD_GRID_TRIANGLE_HORIZONTAL_PXNY,
                    ],
                ]),
            new("mask", [0, 5],
                [
                    new(ISOCELES_TRIANGLE_UP, 0, 0), new(EQUAL_TRIANGLE_UP, 4, 0), new(ISOCELES_TRIANGLE_UP, 6, 0),
                    new(RECTANGLE_VERTICAL, 2, 2), new(RECTANGLE_VERTICAL, 4, 2), new(RECTANGLE_VERTICAL, 6, 2),
                    new(QUAD_CIRCLE_NXNY, 2, 6), new(SQUARE, 4, 6), new(QUAD_CIRCLE_PXNY, 6, 6),
                ],
                [
                    [
                        QUAD_CIRCLE_NXNY, QUAD_CIRCLE_PXNY, SQUARE, RECTANGLE_VERTICAL, RECTANGLE_VERTICAL, RECTANGLE_VERTICAL,
                        EQUAL_TRIANGLE_UP, ISOCELES_TRIANGLE_UP, ISOCELES_TRIANGLE_UP,
                    ],
                    [
                        QUAD_CIRCLE_NXNY, QUAD_CIRCLE_PXNY, RECTANGLE_HORIZONTAL, RECTANGLE_HORIZONTAL, RECTANGLE_VERTICAL,
                        EQUAL_TRIANGLE_UP, RIGHT_TRIANGLE_NXNY, RIGHT_TRIANGLE_PXPY, ISOCELES_TRIANGLE_UP, ISOCELES_TRIANGLE_UP,
                    ],
                ]),
            new("UFO", [5, 6],
                [new(TRAPEZOID_UP, 2, 0), new(RECTANGLE_HORIZONTAL, 0, 2), new(RECTANGLE_HORIZONTAL, 4, 2), new(HALF_CIRCLE_DOWN, 2, 4)],
                [
                    [
                        HALF_CIRCLE_DOWN, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL,
                        HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, TRAPEZOID_UP,
                    ],
                    [
                        HALF_CIRCLE_DOWN, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_HORIZONTAL, HALF_GRID_RECTANGLE_VERTICAL,
                        HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, HALF_GRID_RECTANGLE_VERTICAL, RECTANGLE_HORIZONTAL,
                        QUAD_GRID_TRIANGLE_VERTICAL_NXPY, QUAD_GRID_TRIANGLE_VERTICAL_PXPY,
                    ],
                ]),
        ],
    ];
}
