using System.Numerics;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Tests.Content;
using Quellmarch.Engine.Text;

namespace Quellmarch.Engine.Tests.Interface;

public sealed class ScreenFileTests : EngineTest
{
    private const string Window = """
        {
          "components": [ { "type": "RectTransform", "sizeDelta": [300, 200] }, { "type": "Image", "color": "#2a3148" },
            { "type": "StateAnimator", "firstState": "Show", "states": [
              { "name": "Show", "motion": "PopIn", "length": 0.2, "calls": [
                { "time": 0.2, "method": { "object": "Close", "component": "Button", "method": "Click" } } ] },
              { "name": "Hide", "tracks": [ { "target": "Close", "property": "X", "keys": [ { "time": 0 }, { "time": 0.3, "value": 50 } ] } ] } ] } ],
          "children": [
            { "name": "Close", "components": [
              { "type": "RectTransform", "anchorMin": [1, 1], "anchorMax": [1, 1], "pivot": [1, 1], "sizeDelta": [44, 44] },
              { "type": "Button", "pressed": { "tint": "#808080", "contentShift": [0, -4] } },
              { "type": "Label", "text": "X", "style": { "size": 18, "font": "Roboto-Bold", "align": "Right" } } ] } ]
        }
        """;

    [Fact]
    public void A_window_comes_from_its_file()
    {
        using var content = new ContentFolder(("templates/window", Window));
        Assert.Empty(content.Problems());

        Screen.Resize(1024, 768);
        var window = Assets.LoadTemplate("window")!.Instantiate(Widgets.Canvas("Canvas").Object);
        var close = window.GetInChildren<Button>()!;
        var label = close.Get<Label>()!;
        Assert.Equal(new Vector3(512 + 150, 384 + 100, 0), Where(close));
        Assert.Equal((18, Fonts.Bold, TextAlign.Right), (label.Style.Size, label.Style.Font, label.Style.Align));
        Assert.Equal(-4, close.Pressed.ContentShift.Y);

        var clicks = 0;
        close.Clicked.Add(() => clicks++);
        GameLoop.RunSeconds(1);
        Assert.Equal(1, clicks);
        window.Get<StateAnimator>()!.Play("Hide");
        GameLoop.RunSeconds(1);
        Assert.Equal(50, close.Get<RectTransform>()!.AnchoredPosition.X);

        // While it pops in, the window is smaller than its final size.
        Vector3 Where(Component part) => window.Transform.Position + part.Transform.LocalPosition;
    }
}
