using System.Text.Json;
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Probes;

[Tool("Tool.Json", "JSON", "Write records and read them back")]
sealed class JsonScene : ToolScene
{
    protected override void BuildTrial()
    {
        var test = Part<JsonTesting01>("test");
        Card("card", 0, 240, 980, 620);
        Image("fruit", "apple", -280, 240, 300);
        test.text = Text("text", "", 170, 240, Letters.Body with { Size = 40, Markup = false, Align = TextAlign.Left }, 560, 560);
        Control("A record", test.SimpleSerializedTesting, Look.Go);
        Control("A list", test.ListOfObjectsSerializedTesting, Look.Go);
        Control("A table", test.SerializedDictionaryTesting, Look.Go);
        Control("Read a record", test.DeserializedObjectTesting);
        Control("Read a table", test.DeserializedDictionaryTesting);
        Control("Sort", test.ListOfObjectsTesting, Look.Purple);
        Control("Look up", test.DictionaryTesting, Look.Purple);
    }
}

/// <summary>Records, lists and tables on their way to JSON and back.</summary>
sealed class JsonTesting01 : Behaviour
{
    public sealed class Fruit(string in_name, string in_price)
    {
        public string name { get; set; } = in_name;
        public string price { get; set; } = in_price;

        // Read from JSON; a member that the text lacks stays empty.
        public Fruit() : this("", "")
        {
        }
    }

    public sealed class BadGuy(string newName, int newPower) : IComparable<BadGuy>
    {
        public string name = newName;
        public int power = newPower;

        public int CompareTo(BadGuy? other) => other is null ? 1 : power - other.power;
    }

    /// <summary>The JSON that was written or read last.</summary>
    public Label text;

    [NotCopied]
    public Fruit? fruitObject, deserializedFruitObject;

    private static BadGuy[] Samples => [new("Doctor Minus", 50), new("Captain Chaos", 100), new("Count Backwards", 5)];

    protected override void Start() => DeserializedDictionaryTesting();

    public void SimpleSerializedTesting()
    {
        fruitObject = new("Apple", "RM1.30");
        var json = GameJson.Write(fruitObject);
        GameLog.Debug("Finish serialized: " + json);
        deserializedFruitObject = Read<Fruit>(json);
        GameLog.Debug("Deserialized object: " + deserializedFruitObject.name);
    }

    public void ListOfObjectsTesting()
    {
        List<BadGuy> badGuys = [.. Samples];
        badGuys.Sort();
        foreach (var guy in badGuys)
            GameLog.Debug($"{guy.name} {guy.power}");
        badGuys.Clear();
    }

    public void DictionaryTesting()
    {
        var badGuys = new Dictionary<string, BadGuy> { ["gangster"] = Samples[0], ["mutant"] = Samples[1] };
        GameLog.Debug(badGuys.ContainsKey("birds") ? "Success!!" : "Failure!!");
        if (badGuys.TryGetValue("gangster", out var temp))
        {
            GameLog.Debug("Success!!");
            GameLog.Debug("display temp: " + temp.name);
        }
        GameLog.Debug($"{badGuys["mutant"].name.ToLowerInvariant()}: {badGuys["mutant"].power}");
    }

    public void ListOfObjectsSerializedTesting()
    {
        List<Fruit> fruits = [new("Apple", "RM1.30"), new("Mango", "RM2.00"), new("Watermelon", "RM5.50")];
        LogAll(fruits);
        var json = GameJson.Write(fruits);
        GameLog.Debug("serializedString: " + json);
        LogAll(Read<List<Fruit>>(json));
    }

    public void DeserializedObjectTesting()
    {
        Fruit[] fruits =
        [
            Read<Fruit>("""{"name":"Pineapple","price":"RM9.90"}"""), Read<Fruit>("""{"name":"Durian"}"""),
            .. Read<List<Fruit>>("""[{"name":"Apple","price":"RM1.30"},{"name":"Mango","price":"RM2.00"}]"""),
        ];
        foreach (var fruit in fruits)
            GameLog.Debug($"{fruit.name},{fruit.price}");
    }

    public void DeserializedDictionaryTesting()
    {
        foreach (var (_, word) in Read<Dictionary<int, string>>("""{"1":"One","2":"Two","3":"Three"}""").OrderBy(static entry => entry.Key))
            GameLog.Debug(word);
        var fruits = Read<Dictionary<int, Fruit>>("""{"1":{"name":"Grape","price":"RM2.20"},"2":{"name":"Berry","price":"RM0.30"}}""");
        GameLog.Debug(fruits[1].name);
        GameLog.Debug(fruits[2].name);
    }

    public void SerializedDictionaryTesting()
    {
        LogBothWays(new Dictionary<string, string> { ["First"] = "How", ["Second"] = "are", ["Third"] = "you" });
        LogBothWays(new Dictionary<string, Fruit> { ["First"] = new("Dragonfruit", "RM3.30"), ["Second"] = new("Pear", "RM0.60") });
    }

    private T Read<T>(string json) where T : class => GameJson.Read<T>(Shown(json))!;

    private static void LogAll(List<Fruit> fruits) => fruits.ForEach(static fruit => GameLog.Debug($"{fruit.name}, {fruit.price}"));

    private void LogBothWays(object table)
    {
        var json = GameJson.Write(table);
        GameLog.Debug("dictionarySerializedString1 with formatting: " + Indented(json));
        GameLog.Debug("dictionarySerializedString2 without formatting: " + Shown(json));
    }

    private string Shown(string json)
    {
        text.Text = Indented(json);
        return json;
    }

    private static string Indented(string json) =>
        JsonNode.Parse(json)!.ToJsonString(new JsonSerializerOptions(GameJson.Options) { WriteIndented = true });
}

/// <summary>These two do nothing. They are kept beside the tests above.</summary>
sealed class JSONMiniTest : Behaviour;
sealed class JSONStuff : Behaviour;
