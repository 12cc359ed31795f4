using Tolvik.Game.Contract;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>The planets that the ring shows without the service. It is a tree alone: nobody's name or stars stand in it.</summary>
static class BuiltInTree
{
    private static readonly string[] Groups = ["Basics", "Training", "Accuracy", "Speed", "Mission"];

    /// <summary>A system, then its groups from the second on; planets of one group are parted by a comma.</summary>
    private const string Table = """
        107|Plus and Minus Tens and Ones|114 Gears!, 105 Tap Tens|157 Razed Evoz|103 Vurur Erav|119 Vizirozadur, 121 Zer Izazid
        109|Time to Hours and Half Hours|146 Digital Time, 145 Rururiv Iviz|147 Time Corrector|148 Quick Time Corrector|151 Time Out!
        203|Plus and Minus within 1,000|129 Redadu Vore, 131 Tap Thousands|107 Vizu Zerudov|108 Rare Vivud Ozudezu|110 Zivuz Oza, 109 Vizirozadurs Ω
        210|Identifying Shapes|111 Shape Collector|112 Ruvar-Ero!|150 Speedy Ruvar-Ero!|116 Daziz Ivud
        301|Hundreds and Thousands|117 Tap Trouble|156 Ziziz Odarude|130 Zedid Izad Oduzeve|132 Rodovuzevuz Ezo, 133 Riroze Dora
        303|Basic Multiplication|120 Veri Vavuzer|166 Amber Collect X|167 Quick Collect X|172 Vizirozadurs X
        405|Fraction Addition|134 Gears! Fractions +|135 Revuzu Ze|136 Rizi Zuvare|137 Gem Scanner +
        414|Total Recall|185 Verez Uvuzi|138 Fraction Line|139 Fast Fraction Line|190 Rodovuzevuz Ezo, 191 Riroze Dora
        505|Fraction Subtraction|140 Gears! Fractions ±|171 Dizav Odoveru|142 Fast Dizav Odoveru|143 Gem Scanner ++
        514|Total Recall|192 Tap Trouble|168 Gears! Fractions 2|152 Fast Gears! Fractions 2|225 Zoviruvevods
        601|Basic Ratios & Rates|153 Burger Basic|154 Varavi Vodazud|173 Busy Burger Basic|183 Burger Tower
        609|Total Recall|189 x Collector|118 Rational Gears!|175 Busy Varavi Vodazud|165 Zivoz Ezuv
        701|Number Recognition|6 Numbers: 504 Razed Evoz: K, 505 Vurur Erav: K, 501 Tap Ones
        702|Shapes|7 Shapes: 502 Dozud Izori, 503 Vozud Urez
        """;

    public static List<UserMap.SystemsData> Systems =>
    [
        .. from line in Table.Split('\n')
        let cells = line.Trim().Split('|')
        select new UserMap.SystemsData { system_id = cells[0], name = cells[1], subsystem = [Group("1", Groups[0], ""), .. GroupsOf(cells[2..])] },
    ];

    private static IEnumerable<UserMap.SubSystems> GroupsOf(string[] cells) =>
        cells is [var only] && only.Split(' ', 3) is [var id, var name, var planets]
            ? [Group(id, name.TrimEnd(':'), planets)]
            : cells.Select((planets, i) => Group($"{i + 2}", Groups[i + 1], planets));

    private static UserMap.SubSystems Group(string id, string name, string planets) => new()
    {
        subsystem_id = id, subsystem_name = name,
        planet =
        [
            .. from planet in planets.Split(", ", StringSplitOptions.RemoveEmptyEntries)
            let number = planet.Split(' ')[0]
            select new UserMap.SystemPlanets
            {
                planet_id = number, name = planet[(number.Length + 1)..], description = PlanetTable.Find(number)?.Skill ?? "", star = "0",
            },
        ],
    };
}
