using Tolvik.Games.Grade3.Packing;

namespace Tolvik.Games.Tests.Packing;

public class PackingOrderTests
{
    private static PackingOrder Read(string asked, string left, string right) =>
        PackingOrder.Read(new() { question = asked, question_object_1 = left, question_object_2 = right });

    [Theory]
    [InlineData("800g", "300g", "100g", 2, 2, "0 g to 1,000 g")]
    [InlineData("900g", "300g", "200g", 3, 0, "0 g to 1,000 g")]
    [InlineData("700mℓ", "300mℓ", "400mℓ", 1, 1, "0 ml to 1,000 ml")]
    [InlineData("3ℓ", "2ℓ", "500mℓ", 1, 2, "0 L to 10 L")]
    [InlineData("3kg", "1kg", "500g", 3, 0, "0 kg to 10 kg")]
    [InlineData("9kg", "7kg", "1kg", 1, 2, "0 kg to 10 kg")]
    [InlineData("1900g", "300g", "500g", 3, 2, "0 g to 1,000 g")]
    public void An_order_tells_its_scale_and_how_it_is_packed(string asked, string left, string right, int lefts, int rights, string scale)
    {
        var order = Read(asked, left, right);
        Assert.Equal(((lefts, rights), scale), (order.Recipe!.Value, $"{order.Written(0)} to {order.Written(order.Capacity)}"));
    }

    [Theory]
    [InlineData("850mℓ", 750, "750 ml")]
    [InlineData("5ℓ", 5050, "5,050 ml")]
    [InlineData("5kg", 4000, "4 kg")]
    public void The_package_tells_what_is_in_it_in_whole_numbers(string asked, int packed, string told) =>
        Assert.Equal(told, Read(asked, asked, asked).Written(packed));

    [Theory]
    [InlineData("5kg", "2kg", "1kg", "4 kg + 1 kg = 5 kg")]
    [InlineData("7kg", "6kg", "500g", "6 kg + 1 kg = 7 kg")]
    [InlineData("4kg", "2500g", "1500g", "2,500 g + 1,500 g = 4 kg")]
    [InlineData("900g", "300g", "200g", "")]
    public void After_a_mistake_the_parts_are_added(string asked, string left, string right, string sum) =>
        Assert.Equal(sum, Read(asked, left, right).Sum());

    [Theory]
    [InlineData("100g", "300g", "700g")]
    [InlineData("1100mℓ", "300mℓ", "500mℓ")]
    [InlineData("800", "300g", "100g")]
    [InlineData("800g", "0g", "100g")]
    public void What_cannot_be_packed_is_refused(string asked, string left, string right) =>
        Assert.Throws<FormatException>(() => Read(asked, left, right));

    [Theory]
    [InlineData(800, 1000, -144)]
    [InlineData(1000, 1000, -180)]
    [InlineData(1001, 1000, -200)]
    [InlineData(3000, 10000, -54)]
    public void The_needle_turns_half_round_and_a_little_further_under_too_much(int mass, int heaviest, int angle) =>
        Assert.Equal(angle, P48_ContainerScript.NeedleAngle(mass, heaviest));

    /// <summary>What a source gives has to be found out first where it is hidden.</summary>
    [Fact]
    public void Each_level_asks_more() => MakerCheck.GrowsHarder(new JuiceQuestions(), (question, level) =>
    {
        var (order, (left, right)) = (question.Order, question.Order.Recipe!.Value);
        var isMixed = order.Asked.EndsWith('ℓ') && !order.Asked.EndsWith("mℓ") && (order.Left + order.Right).Contains('m');
        var hasFifties = order.LeftGives % 100 != 0 || order.RightGives % 100 != 0;
        return left + right + (hasFifties ? 1 : 0) + (isMixed ? 2 : 0) + (level >= 4 ? 3 : 0);
    });

    [Theory]
    [InlineData("243")]
    [InlineData("246")]
    public void All_packed_questions_can_be_read(string planet) =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P243>(planet, (record, _) => PackingOrder.Read(record));
}
