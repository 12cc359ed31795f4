using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class QuantityTests
{
    [Theory]
    [InlineData("2000g", "kg", "2 kg")]
    [InlineData("2.5 km", "cm", "250000 cm")]
    [InlineData("36in", "yd", "1 yd")]
    [InlineData("1 1/2 hr", "min", "90 min")]
    [InlineData("5gal", "q", "20 q")]
    [InlineData("750ml", "ℓ", "0.75 ℓ")]
    [InlineData("4 m", "m", "4 m")]
    public void A_quantity_is_turned_exactly_into_units_of_its_family(string text, string unit, string turned)
    {
        var quantity = Quantity.Parse(text);
        Assert.Equal(turned, $"{quantity.In(unit)}");
        Assert.True(quantity.IsAsMuchAs(quantity.In(unit)));
        Assert.False(quantity.IsAsMuchAs(new(quantity.Amount + 1, quantity.Unit)));
    }

    [Fact]
    public void Other_families_and_words_are_refused()
    {
        Assert.Throws<ArgumentException>(() => Quantity.Parse("3 ft").In("m"));
        Assert.False(Quantity.Parse("12 in").IsAsMuchAs(Quantity.Parse("12 cm")));
        foreach (var text in new[] { "kg", "3", "3 apples", "", "-2 m" })
            Assert.Throws<FormatException>(() => Quantity.Parse(text));
    }
}
