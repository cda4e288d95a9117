using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Game.Tests.Windows;

public sealed class DialogTests
{
    private readonly List<string> heard = [];

    public DialogTests()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
    }

    [Fact]
    public void Each_Escape_closes_only_what_lies_on_top()
    {
        var window = OpenWindow();
        var confirm = Make<ConfirmDialogScript>("windows/confirm_dialog");
        confirm.Show(new() { text = "Sure?", negativeButtonText = "Yes", positiveButtonText = "No" }, Hear("yes"), Hear("no"), Hear("closed"), Hear("gone"));
        var message = Make<MessageTooltipScript>("windows/message_dialog");
        message.EventClosed.Add(_ => heard.Add("read"));
        message.Show(new() { text = "Look" });
        GameLoop.RunSeconds(0.5);

        Assert.Equal(["read"], AfterEscape());
        Assert.Equal(["read", "closed", "gone"], AfterEscape());
        Assert.True(window.IsOpen());
        Assert.Equal((false, false), (confirm.Object.ActiveSelf, message.Object.ActiveSelf));
        Assert.Equal(["read", "closed", "gone", "window"], AfterEscape());
        Assert.Equal((false, true), (window.IsOpen(), Input.Multitouch));
    }

    [Fact]
    public void A_click_beside_a_window_does_what_Escape_does()
    {
        var window = OpenWindow();
        window.blockLayerButton!.Click();
        Assert.Equal(("window", false, true), (heard.Single(), window.IsOpen(), Input.Multitouch));
        window.StartDisabled(); // it held no lock that it could release
        OpenWindow();
        Assert.False(Input.Multitouch);
    }

    [Fact]
    public void However_a_message_is_closed_its_owner_hears_it_and_only_consent_confirms()
    {
        var message = Make<MessageTooltipScript>("windows/message_dialog");
        message.EventClosed.Add(_ => heard.Add("closed"));
        foreach (var button in (Button[])[message.okButton!, message.closeButton!, message.blockLayerButton!])
        {
            message.Show(new() { text = "Look", showCloseButton = true }, _ => heard.Add("agreed"));
            GameLoop.RunSeconds(0.5);
            button.Click();
            button.Click();
            GameLoop.RunSeconds(0.5);
            Assert.True(message.IsClosed);
        }
        Assert.Equal(["agreed", "closed", "closed", "closed"], heard);

        message.Show(new() { text = "Read this", backgroundClose = false });
        GameLoop.Run(2);
        message.blockLayerButton!.Click();
        Assert.True(message.IsOpen);
    }

    private static T Make<T>(string template) where T : Component => Assets.LoadTemplate(template)!.Instantiate().Get<T>()!;

    private List<string> AfterEscape()
    {
        InputFeed.Tap(Key.Escape);
        GameLoop.RunSeconds(0.5);
        return heard;
    }

    private Action<ConfirmDialogScript> Hear(string what) => _ => heard.Add(what);

    private WindowViewAnimated OpenWindow()
    {
        var window = Widgets.Canvas("Window").Object.Add<WindowViewAnimated>();
        window.canvasGroup = window.Object.Add<CanvasGroup>();
        window.blockLayerButton = Widgets.Image(window, default, 0, 0, 900, 700).Object.Add<Button>();
        window.EventWindowClosed.Add(_ => heard.Add("window"));
        window.OpenWindow();
        GameLoop.Run(1);
        return window;
    }
}
