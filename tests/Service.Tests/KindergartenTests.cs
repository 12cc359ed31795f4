/*
 * Signs two players up with one e-mail address in different spellings and checks that the replies
 * never name the other player, that the address is stored once and that bad input is refused.
 */
namespace Tolvik.Service.Tests;

public class KindergartenTests
{
    [Fact]
    public async Task An_address_tells_nobody_whose_it_is()
    {
        await using var test = await TestService.Start();
        var (mia, leo) = (await test.NewChild(), await test.NewChild());
        Task<string> SignUp(string player, string name, string email) => test.Text("3.0/zeza/sign-up", player, form: new { name, email });

        Assert.Equal("""{"status":"success","message":""}""", await SignUp(mia.Code, "Mia", "ana@example.org"));
        await test.Restart();
        // Case and outer spaces do not make a new address. The reply repeats it as Leo typed it,
        // without the spaces, and says nothing of Mia.
        Assert.Equal("""{"status":"success","message":"","data":{"email":"ANA@example.org"}}""", await SignUp(leo.Code, "Leo", " ANA@example.org "));
        Assert.Equal("""{"status":"success","message":""}""", await test.Text("3.0/zeza/user-setting/ana%40example.org", leo.Code));
        // In turn: no name, an incomplete address, a name of 51 characters, and an unknown player.
        // The open-ended text matches both "failed" and "fail-unauthorised".
        foreach (var (player, name, email) in new[] { (mia.Code, "", "b@example.org"), (mia.Code, "Mia", "b@c"), (mia.Code, new string('a', 51), "b@example.org"), ("nobody", "Mia", "b@example.org") })
            Assert.Contains("\"status\":\"fail", await SignUp(player, name, email));
        Assert.Equal(1, test.Count("kindergarten_address"));
        Assert.Empty(test.Log);
    }
}
