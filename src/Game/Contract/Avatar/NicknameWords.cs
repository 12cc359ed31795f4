using Tolvik.Engine;

namespace Tolvik.Game.Contract;

/// <summary>The two words of a nickname, for game and service. Players keep their positions, counted from 1, so no word ever moves.</summary>
public static class NicknameWords
{
    [SameForAllGames]
    public static readonly IReadOnlyList<string> First =
    [
        "Able", "Amazing", "Awesome", "Beautiful", "Big", "Brave", "Bright", "Brilliant", "Calm", "Capable",
        "Careful", "Caring", "Cautious", "Charming", "Clever", "Cheery", "Cool", "Cosmic", "Courteous", "Cozy",
        "Creative", "Curious", "Cute", "Dancing", "Daring", "Diligent", "Energetic", "Excited", "Fair", "Faithful",
        "Famous", "Fantastic", "Fast", "Fierce", "Fiery", "Frank", "Funny", "Generous", "Gentle", "Good",
        "Graceful", "Great", "Handsome", "Handy", "Happy", "Hasty", "Hearty", "Helpful", "Honest", "Humble",
        "Hopeful", "Icy", "Intuitive", "Jolly", "Kind", "Laughing", "Light", "Loud", "Lovely", "Loving",
        "Loyal", "Magical", "Marvelous", "Meek", "Mighty", "Modest", "Musical", "Noble", "Neat", "Nice",
        "Open", "Patient", "Peaceful", "Playful", "Polite", "Powerful", "Quick", "Quiet", "Rad", "Ready",
        "Reliable", "Shy", "Silent", "Smart", "Smiling", "Solid", "Speedy", "Splendid", "Steady", "Strong",
        "Super", "Superb", "Swift", "Tiny", "Tough", "Warm", "Wavy", "Wise", "Witty", "Wonderful",
    ];

    [SameForAllGames]
    public static readonly IReadOnlyList<string> Second =
    [
        "Abi", "Ami", "Atu", "Avi", "Baba", "Baru", "Beno", "Bino", "Bolo", "Cala",
        "Cato", "Viviri", "Coda", "Cubi", "Data", "Detan", "Dino", "Domi", "Duna", "Eiki",
        "Elo", "Embi", "Eno", "Esko", "Ewi", "Fanoi", "Flan", "Gi", "Golo", "Gano",
        "Gummy", "Helo", "Hilo", "Iashi", "Imi", "Inaba", "Ita", "Ivi", "Ixor", "Jao",
        "Jelo", "Joyo", "Kani", "Kesi", "Koa", "Koi", "Logi", "Lono", "Lumo", "Mabi",
        "Maruk", "Mavo", "Mej", "Mim", "Molo", "Mukyu", "Muri", "Mupi", "Muno", "Myon",
        "Nafi", "Nilo", "Nuri", "Octor", "Olin", "Paru", "Patche", "Variva", "Poro", "Puno",
        "Qua", "Quon", "Ran", "Rari", "Relo", "Rimi", "Robi", "Rodan", "Ruru", "Suwa",
        "Tei", "Tilo", "Tumi", "Twi", "Uki", "Usa", "Uta", "Veon", "Voi", "Waki",
        "Vovuvo", "Woofy", "Zurura", "Yat", "Yepi", "Yolu", "Yuyu", "Zea", "Zuli", "Zun",
    ];
}
