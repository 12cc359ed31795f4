namespace Tolvik.Game.Framework;

/// <summary>
/// What the oldest games are called and what their five ranks are, by planet. The service names the newer ones, and the
/// ranks of every planet that isn't here are those of <see cref="Ranks"/>'s last line.
/// </summary>
internal static class PlanetNames
{
    private static readonly Dictionary<string, string> Titles = new()
    {
        ["102"] = "Vevevad Edovazavi 1", ["103"] = "Vurur Erav", ["104"] = "Riddle Me This", ["105"] = "Tap Tens", ["106"] = "Space Shuttle 2",
        ["107"] = "Vizu Zerudov", ["108"] = "Rare Vivud Ozudezu", ["109"] = "Vizirozadurs Ω", ["110"] = "Zivuz Oza", ["111"] = "Shape Collector",
        ["112"] = "Ruvar-Ero", ["113"] = "Add Them Up", ["114"] = "Gears! More Or Less", ["115"] = "Space Shuttle 3", ["116"] = "Daziz Ivud",
        ["117"] = "Tap Trouble", ["118"] = "Gears! Rational", ["119"] = "Vizirozadur", ["120"] = "Veri Vavuzer", ["121"] = "Zer Izazid",
        ["123"] = "Tap Hundreds", ["124"] = "Rader Adadaraz", ["125"] = "Ruduvezi Viroz", ["128"] = "Gem Scanner", ["129"] = "Redadu Vore",
        ["130"] = "Vadir Ivizu Vozuriv", ["131"] = "Tap Thousands", ["132"] = "Rodovuzevuz Ezo", ["133"] = "Riroze Dora", ["134"] = "Gears! Fraction+",
        ["135"] = "Revuzu Ze", ["136"] = "Rizi Zuvare", ["137"] = "Gem Scanner +", ["138"] = "Fraction Line", ["139"] = "Fast Fraction Line",
        ["140"] = "Gears! Fraction±", ["141"] = "Vevevad Edovazavi 2", ["142"] = "Fast Dizav Odoveru", ["143"] = "Gem Scanner ++",
        ["145"] = "Rururiv Iviz", ["146"] = "Digital Time", ["147"] = "Time Corrector", ["148"] = "Quick Time Corrector", ["149"] = "Diza Vera",
        ["150"] = "Speedy Ruvar-Ero", ["151"] = "Time Out", ["152"] = "Fast Gears! Fraction 2", ["153"] = "Burger Basic", ["154"] = "Varavi Vodazud",
        ["155"] = "Riddle Me This", ["156"] = "Ziziz Odarude", ["157"] = "Razed Evoz", ["165"] = "Zivoz Ezuv", ["166"] = "Amber Collect X",
        ["167"] = "Quick Collect X", ["168"] = "Gears! Fraction 2", ["169"] = "Power Up", ["170"] = "Power Down", ["171"] = "Dizav Odoveru",
        ["172"] = "Vizirozadur X", ["173"] = "Busy Burger Basic", ["174"] = "Busy Varavi Vodazud", ["175"] = "Busy Varavi Vodazud",
        ["176"] = "Burger Tower", ["183"] = "Burger Tower", ["185"] = "Verez Uvuzi", ["189"] = "X Corrector", ["190"] = "Rodovuzevuz Ezo",
        ["191"] = "Riroze Dora", ["192"] = "Tap Trouble", ["225"] = "Zoviruvevod", ["501"] = "Tap Ones", ["502"] = "Dozud Izori",
        ["503"] = "Vozud Urez", ["504"] = "Razed Evoz: K", ["505"] = "Vurur Erav: K",
    };

    private static readonly (string Planets, string[] Names)[] RankSets =
    [
        ("102 111 141 147 148 166 167 189", ["Minor Collector", " Hobbyist Major", " Collector ", "Enthusiast ", "True Collector"]),
        ("103 106 115 157 504 505", ["Baggage Handler", "Ground Patrol", "Space Steward", "Co-Pilot", "Chief Pilot"]),
        ("105 117 123 131 501", ["TENderfoot", "TENtative", "TENant", "TENable", "TenACEious"]),
        ("107 108 130 156", ["Temp Worker", "Cement Mixer", "Brick Layer", "Junior Engineer", "Senior Engineer"]),
        ("109 119 133 172 191", ["Fresh", "In Training", "Rookie", "Champion", "Ultimate Achiever"]),
        ("110 116 121 132", ["Initiate", "Disciple", "Enlightened", "Mastered", "Ascended"]),
        ("112 150 502 503", ["Vozud Urezter", "Sushi Apprentice", "Sushi Junior", "Sushi Senior", "Sushi Master"]),
        ("114 118 134 140 152 168", ["Explorer", "Puzzle Solver", "Fortune Seeker", "Treasure Hunter", "Treasure Raider"]),
        ("120", ["Janitor", "Student", "Lab Worker", "Assistant Technician", "Lab Technician"]),
        ("128 137 143", ["Amber Appraiser", "Opal Appraiser", "Quartz Appraiser", "Topaz Appraiser", "Diamond Appraiser"]),
        ("129 138 139", ["Rescue Rancher", "Rookie Rescuer ", "Rescue Racer ", "Resident Rescuer", "Rescue Ranger"]),
        ("135 136 142 169 170 171", ["Nickel Cadmium", "Nickel-Metal Hydride", "Lead Acid", "Lithium Ion", "Lithium Polymer"]),
        ("145 146 149 151", ["Time Keeper", "Chronos", "Dark Chronos", "Space Bender", "Time Master"]),
        ("153 154 173 174 175 176 183", ["Janitor", "Meat Packer", "Burger Flipper", "Chief Sauce", "Flip Master"]),
        ("165", ["Farm Runner", "Fruit Picker", "Farmhand", "Tractor Operator", "Farm Manager"]),
        ("185", ["In Training", "Rookie Aligner", "Junior Technician", "Senior Specialist", "Master Mechanic"]),
        ("225", ["Star Gazer", "Star Finder", "Star Mapper", "Star Player", "Interstellar Ace"]),
    ];

    /// <summary>Null for a planet that isn't listed.</summary>
    public static string? Title(string planetId) => Titles.GetValueOrDefault(planetId);

    /// <summary>Five names, the lowest rank first.</summary>
    public static string[] Ranks(string planetId) =>
        RankSets.FirstOrDefault(set => set.Planets.Split(' ').Contains(planetId)).Names ?? ["Beginner", "Rookie", "Captain", "Ranger", "Champion"];
}
