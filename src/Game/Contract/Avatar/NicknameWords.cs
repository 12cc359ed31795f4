using Tolvik.Engine;

namespace Tolvik.Game.Contract;

/// <summary>The two words of a nickname, for game and service. Players keep their positions, counted from 1, so no word ever moves.</summary>
public static class NicknameWords
{
    [SameForAllGames]
    public static readonly IReadOnlyList<string> First =
    [
        "Able", "Amazing", "Awesome", "Beautiful", "Big", "Brave", "Bright", "Brilliant", "Calm", "Capable",
        "Careful", "Caring", "Cautious", "Charming", "Clever", "Close", "Cool", "Copycat", "Courteous", "Crazy",
        "Creative", "Curious", "Cute", "Danger", "Daring", "Diligent", "Energetic", "Excited", "Fair", "Faithful",
        "Famous", "Fantastic", "Fast", "Fierce", "Fiery", "Frank", "Funny", "Generous", "Gentle", "Good",
        "Graceful", "Great", "Handsome", "Handy", "Happy", "Hasty", "Heartful", "Helpful", "Honest", "Humble",
        "Hyper", "Icy", "Intuitive", "Jolly", "Kind", "Laughing", "Light", "Loud", "Lovely", "Loving",
        "Loyal", "Magical", "Marvelous", "Meek", "Mighty", "Modest", "Moving", "Naughty", "Neat", "Nice",
        "Open", "Patient", "Peaceful", "Playful", "Polite", "Powerful", "Quick", "Quiet", "Rad", "Ready",
        "Reliable", "Shy", "Silent", "Smart", "Smiling", "Solid", "Speedy", "Splendid", "Steady", "Strong",
        "Super", "Superb", "Swift", "Tiny", "Tough", "Watery", "Wavy", "Wise", "Witty", "Wonderful",
    ];

    [SameForAllGames]
    public static readonly IReadOnlyList<string> Second =
    [
        "Abi", "Ami", "Atu", "Avi", "Baba", "Banda", "Bedon", "Biba", "Bobo", "Cala",
        "Cato", "Viviri", "Coda", "Cubi", "Data", "Detan", "Dino", "Domo", "Duna", "Eiki",
        "Elo", "Embi", "Eno", "Esko", "Ewi", "Fanoi", "Flan", "Gi", "Goma", "Gumi",
        "Gummy", "Helo", "Hoori", "Iashi", "Imi", "Inaba", "Ita", "Ivi", "Ixor", "Jao",
        "Jelo", "Joi", "Kagu", "Kesi", "Koa", "Koi", "Logi", "Lono", "Lumo", "Mabi",
        "Maruk", "Mavo", "Mej", "Mim", "Moko", "Mukyu", "Murr", "Musi", "Muto", "Myon",
        "Naf", "Nilo", "Nue", "Octor", "Ogun", "Paru", "Patche", "Variva", "Poro", "Punn",
        "Qua", "Quon", "Ran", "Rari", "Relo", "Rimi", "Robi", "Rodan", "Ruru", "Suwa",
        "Tei", "Tilo", "Tumi", "Twi", "Uki", "Usa", "Uta", "Veon", "Voi", "Waki",
        "Vovuvo", "Woofy", "Zurura", "Yat", "Yepi", "Yolu", "Yuyu", "Zea", "Zulo", "Zun",
    ];
}
