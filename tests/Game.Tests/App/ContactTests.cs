using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.App;

public sealed class ContactTests : SceneTest
{
    [Fact]
    public void A_letter_says_what_it_is_about_and_where_it_comes_from()
    {
        Play("demo");
        var contact = Assets.LoadTemplate("developer/windows/contact")!.Instantiate().Get<ContactUsBehaviour>()!;
        var link = contact.GetLink(ContactEmailTag.LostContent, new DateTime(2031, 2, 3, 4, 5, 6)).AbsoluteUri;
        var subject = link[..link.IndexOf('&')];
        var platform = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "Mac" : "Linux";
        Assert.StartsWith("mailto:?subject=", subject);
        Assert.Contains($"[Quellmarch {platform}] Lost content (Game, ", Uri.UnescapeDataString(subject));
        Assert.EndsWith(", 203102030405)", Uri.UnescapeDataString(subject));
        Assert.DoesNotContain('+', subject);
        Assert.Contains("\nVersion: 0.", Uri.UnescapeDataString(link));
    }
}
