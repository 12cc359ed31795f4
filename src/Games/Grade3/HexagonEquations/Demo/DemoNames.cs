using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.HexagonEquations.Demo;

/// <summary>For who plays without a name: "Brave Milo".</summary>
public static class DemoNames
{
    private static readonly string[] FirstNames = Words("""
        Able Amazing Awesome Beautiful Big Brave Bright Brilliant Calm Capable Careful Caring Cautious Charming Clever Close
        Cool Copycat Courteous Crazy Creative Curious Cute Danger Daring Diligent Energetic Excited Fair Faithful Famous
        Fantastic Fast Fierce Fiery Frank Funny Generous Gentle Good Graceful Great Handsome Handy Happy Hasty Heartful
        Helpful Honest Humble Hyper Icy Intuitive Jolly Kind Laughing Light Loud Lovely Loving Loyal Magical Marvelous Meek
        Mighty Modest Moving Naughty Neat Nice Open Patient Peaceful Playful Polite Powerful Quick Quiet Rad Ready Reliable
        Shy Silent Smart Smiling Solid Speedy Splendid Steady Strong Super Superb Swift Tiny Tough Watery Wavy Wise Witty
        Wonderful
        """);

    private static readonly string[] LastNames = Words("""
        Abbo Alu Amba Arlo Bax Beeb Bibo Bloo Bolly Bru Bubo Cado Chiro Cobo Coru Dabo Deeb Dilo Dodu Drim Ebbo Eelo Elu Emby
        Fabo Fizo Flib Foomo Fulu Gabo Gilu Glim Gobu Grum Habo Hilo Hoomi Hulu Ibby Illo Imbo Jabu Jeeb Jilo Jubo Kabo Keelo
        Kibu Koomo Labu Leelo Lib Loomi Lulo Mabo Meemu Milo Moob Mubu Nabo Neelu Nib Noomo Nulu Obbo Olu Oomi Pabu Peelo Pibo
        Plum Poomi Quibo Quoo Rabo Reelu Ribo Roomu Sabu Seelo Sibo Sloom Tabo Teelu Tibo Tooma Ubbo Ulu Umbi Vabo Veelu Vibo
        Voomi Wabu Weelo Yabo Yilu Zabo Zeelu Zoomi
        """);

    public static string GenerateRandomName(Random random) => $"{random.Pick(FirstNames)} {random.Pick(LastNames)}";

    private static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
