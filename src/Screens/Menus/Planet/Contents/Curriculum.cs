namespace Tolvik.Screens.Menus;

/// <summary>What the codes in the two curriculum columns of <c>planets.tsv</c> mean.</summary>
public static class Curriculum
{
    /// <summary>CCSS domains without their grade, then KSSR learning areas with their Malay names; in the order of a page.</summary>
    private static readonly OrderedDictionary<string, (string Name, TopicType Picture)> Strands = new()
    {
        ["CC"] = ("Counting and Cardinality", TopicType.Counting),
        ["OA"] = ("Operations and Algebraic Thinking", TopicType.AdditionAndSubtraction),
        ["NBT"] = ("Number and Operations in Base Ten", TopicType.Numbers),
        ["NF"] = ("Number and Operations: Fractions", TopicType.Fraction),
        ["RP"] = ("Ratios and Proportional Relationships", TopicType.RatioRates),
        ["NS"] = ("The Number System", TopicType.Negatives),
        ["EE"] = ("Expressions and Equations", TopicType.Expressions),
        ["MD"] = ("Measurement and Data", TopicType.Measurement),
        ["G"] = ("Geometry", TopicType.Shapes),
        ["SP"] = ("Statistics and Probability", TopicType.Data),
        ["Numbers and Operations"] = ("Nombor dan Operasi", TopicType.Numbers),
        ["Measurement and Geometry"] = ("Sukatan dan Geometri", TopicType.Shapes),
        ["Relationship and Algebra"] = ("Perkaitan dan Algebra", TopicType.RatioRates),
        ["Statistics and Probability"] = ("Statistik dan Kebarangkalian", TopicType.Data),
    };

    private static readonly Dictionary<string, string> Descriptions = new()
    {
        ["K.CC"] = "Count things, read numbers and see which is more.",
        ["K.OA"] = "Put together and take away, up to ten.",
        ["K.NBT"] = "See the ten and the ones in a small number.",
        ["K.MD"] = "Sort things, and find the longer, heavier or fuller one.",
        ["K.G"] = "Name shapes, build with them and say where things are.",
        ["1.OA"] = "Add and subtract to 20, and make both sides equal.",
        ["1.NBT"] = "Build, compare and work with tens and ones.",
        ["1.MD"] = "Tell the time, measure lengths and read simple charts.",
        ["1.G"] = "Join shapes, and share them into halves and quarters.",
        ["2.OA"] = "Find odd and even numbers and count equal groups.",
        ["2.NBT"] = "Read, compare, add and subtract numbers to 1,000.",
        ["2.MD"] = "Work with rulers, clocks, money and charts.",
        ["2.G"] = "Know shapes by their corners, and fill them with squares.",
        ["3.OA"] = "Multiply, divide and find the pattern.",
        ["3.NBT"] = "Round numbers and work with hundreds and thousands.",
        ["3.NF"] = "Meet fractions as parts of a whole and as places on a line.",
        ["3.MD"] = "Measure time, mass, liquids and area, and read data.",
        ["3.G"] = "Sort shapes by their sides, and cut them into equal parts.",
        ["4.OA"] = "Find factors, follow sequences and solve equations.",
        ["4.NBT"] = "Round, compare and calculate with large numbers.",
        ["4.NF"] = "Add and multiply fractions, and write them as decimals.",
        ["4.MD"] = "Change units, read angles and plots, and find areas.",
        ["4.G"] = "Explore lines, angles and symmetry in shapes.",
        ["5.OA"] = "Write expressions, use parentheses and follow patterns.",
        ["5.NBT"] = "Calculate with decimals and long whole numbers.",
        ["5.NF"] = "Add, subtract, multiply and divide fractions.",
        ["5.MD"] = "Change units and measure volume in cubes.",
        ["5.G"] = "Plot points on a grid and put shapes into families.",
        ["6.RP"] = "Compare amounts with ratios, rates and percent.",
        ["6.NS"] = "Work with factors, fractions and numbers below zero.",
        ["6.EE"] = "Use letters and powers in expressions and equations.",
        ["6.G"] = "Find areas and volumes, and fold nets into solids.",
        ["6.SP"] = "Read charts, and describe data by its middle and spread.",
        ["Numbers and Operations"] = "Get to know numbers and calculate with them.",
        ["Measurement and Geometry"] = "Measure the world and explore its shapes.",
        ["Relationship and Algebra"] = "See how amounts and places belong together.",
        ["Statistics and Probability"] = "Sort data, show it and read what it tells.",
    };

    public static (string Name, TopicType Picture) StrandOf(string code) =>
        Strands.GetValueOrDefault(WithoutGrade(code), ("", TopicType.Revision));

    public static int OrderOf(string code) => Strands.IndexOf(WithoutGrade(code));

    /// <summary>Empty for a code that isn't known.</summary>
    public static string DescriptionOf(string code) => Descriptions.GetValueOrDefault(code, "");

    private static string WithoutGrade(string code) => code[(code.IndexOf('.') + 1)..];
}
