using System.Text.Json;
using Tolvik.Game.Core;

namespace Tolvik.Game.Tests.Core;

public class GameJsonTests
{
    private class Thing
    {
        public string? name { get; set; }
        public int count { get; set; }
    }

    private sealed class Toy : Thing
    {
        public float price { get; set; }
        public bool sold = false;
        public int? age { get; set; }
        public List<string>? colours { get; set; }
    }

    private sealed class Chest : Thing
    {
        public string? owner { get; set; }
        [Numbered(3, "toy_#", Absent = "0")] public string?[] toys { get; set; } = [];
        public string? lid { get; set; }
    }

    [Theory]
    [InlineData("""{"name":"5","count":"12","price":"0.5","sold":"True","age":"3","colours":["1","2.50"]}""")]
    [InlineData("""{"name":5,"count":12,"price":0.5,"sold":true,"age":3,"colours":[1,2.50]}""")]
    [InlineData("""{"name":5,"count":12.0,"price":5e-1,"sold":1,"age":"3","colours":["1",2.50],"unknown":{"count":[9]}}""")]
    public void Numbers_and_texts_stand_in_for_each_other(string text)
    {
        var toy = GameJson.Read<Toy>(text)!;
        Assert.Equal(("5", 12, 0.5f, true, 3), (toy.name, toy.count, toy.price, toy.sold, toy.age));
        Assert.Equal(["1", "2.50"], toy.colours);
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{"name":null,"count":null,"price":null,"sold":null,"age":null}""")]
    [InlineData("""{"count":"","price":" ","sold":"","Name":"other key"}""")]
    public void What_is_absent_reads_as_null_or_0(string text)
    {
        var toy = GameJson.Read<Toy>(text)!;
        Assert.Equal((null, 0, 0f, false, null, null), (toy.name, toy.count, toy.price, toy.sold, toy.age, toy.colours));
    }

    [Theory]
    [InlineData("""{"count":"many"}""")]
    [InlineData("""{"count":1.5}""")]
    [InlineData("""{"count":99999999999}""")]
    [InlineData("""{"name":{}}""")]
    [InlineData("""{"sold":"maybe"}""")]
    [InlineData("<html>")]
    public void What_has_another_shape_is_refused(string text) => Assert.Throws<JsonException>(() => GameJson.Read<Toy>(text));

    [Fact]
    public void Writes_in_declared_order_from_the_base_class_on()
    {
        Thing toy = new Toy { name = "2÷1<3+\"4\"", count = 7, price = 0.1f, colours = [] };
        Assert.Equal("""{"name":"2÷1<3+\"4\"","count":7,"price":0.1,"age":null,"colours":[],"sold":false}""", GameJson.Write(toy));
    }

    [Theory]
    [InlineData("cat", "0", "0", "cat")]
    [InlineData("cat", "0", "12", "cat", null, "12")]
    public void A_numbered_list_has_a_key_for_each_text(string first, string second, string third, params string?[] toys)
    {
        var text = GameJson.Write(new Chest { toys = toys });
        Assert.Equal($$"""{"name":null,"count":0,"owner":null,"toy_1":"{{first}}","toy_2":"{{second}}","toy_3":"{{third}}","lid":null}""", text);
        Assert.Equal([first, second, third], GameJson.Read<Chest>(text)!.toys);
    }

    [Theory]
    [InlineData("""{"toy_2":7}""", null, "7", null)]
    [InlineData("{}", null, null, null)]
    public void A_numbered_list_is_read_with_its_gaps(string text, params string?[] toys) =>
        Assert.Equal(toys, GameJson.Read<Chest>(text)!.toys);
}
