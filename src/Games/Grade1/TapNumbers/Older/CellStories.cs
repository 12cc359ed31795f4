namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>What the first build's story card says at each level.</summary>
public static class CellStories
{
    /// <summary>Null for a planet without a story.</summary>
    public static (string Place, string[] Lines)? Of(string planet) => planet switch
    {
        "105" => ("Ten",
        [
            "Hi, Zivorero. We need your help to conduct some scientific research.",
            "Hi again! Thanks to your help, we can conduct more advanced experiments.",
            "Hey Zivorero! Our analysis is getting tougher, but so are you!",
            "We are happy you are back to help us; our work is getting more complicated.",
            "We're at our most difficult stage of experimentation and we need your expertise!",
        ]),
        "123" => ("Hundred",
        [
            "Hi Zivorero! We've advanced our research to the hundreds, and we need your help!",
            "Good job! Now we can move on to the more difficult experiments!",
            "You're doing good, Zivorero! Let's try the harder problems!",
            "Fantastic! Keep doing this, and you will get much better at solving these problems!",
            "You're amazing at this! Keep helping us with our work!",
        ]),
        "131" => ("Thousand",
        [
            "We're getting closer to our goal! Let's try harder!",
            "Almost there! We're only a few hundred away from a thousand!",
            "We are now at our most advanced stage of experimenting! Thousands!",
            "Keep up the pace and you'll be crunching thousands like they're tens!",
            "You're awesome! Now we're at the final stage of our experiment!",
        ]),
        "501" => ("One",
        [
            "Hello! Welcome to our lab! We would need your help with our numbers!",
            "Can you help us with more numbers? It's just counting on.",
            "Great! Now, we need you to add to the number.",
            "Good job! We need you to subtract a number.",
            "Wonderful! Now we need you to add twice.",
        ]),
        _ => null,
    };
}
