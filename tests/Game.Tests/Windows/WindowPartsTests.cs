using Quellmarch.Engine.Interface;

namespace Quellmarch.Game.Tests.Windows;

public sealed class WindowPartsTests
{
    public WindowPartsTests() => GameLoop.Reset();

    [Theory]
    [InlineData(1, 0.03, 1)]
    [InlineData(60, 0.3, 10)]
    [InlineData(1000, 0.33, 11)]
    [InlineData(70000, 1.5, 50)]
    public void What_is_earned_is_counted_up_and_what_is_spent_is_gone_at_once(int gain, double seconds, int steps)
    {
        var wallet = GameManager.GetInstance().GetCurrency();
        var (label, view) = AddWallet(wallet);
        GameLoop.Run(2);
        Assert.Equal("0", label.Text);

        wallet.AddCredits(gain);
        var shown = new List<string>();
        for (var time = 0.0; label.Text != $"{gain}"; time += Time.UnscaledDelta)
        {
            Assert.InRange(time, 0, seconds + steps / 60.0 + 0.05); // each step waits for a frame
            GameLoop.Run(1);
            if (shown.LastOrDefault() != label.Text) shown.Add(label.Text);
        }
        Assert.InRange(shown.Count, steps, steps + 1);

        view.SetVisible(false);
        wallet.Consume(CurrencyType.Credits, gain);
        GameLoop.Run(2);
        Assert.Equal($"{gain}", label.Text);
        view.SetVisible(true);
        GameLoop.Run(1);
        Assert.Equal("0", label.Text);
    }

    [Fact]
    public void A_canvas_takes_its_hue_and_fading_texts_go_on_fading()
    {
        var canvas = Widgets.Canvas("Outcome");
        var hue = canvas.Object.Add<CanvasHueScript>();
        var (one, other) = (Widgets.Image(canvas, Skin.Panel, 0, 0, 90, 90), Widgets.Image(canvas, Skin.Well, 0, 0, 90, 90));
        var label = Widgets.Label(canvas, "Defeat", 30, 0, 0, 200, 50);
        label.Alpha = 0.5f;
        foreach (var element in (Graphic[])[one, other, label]) element.Object.Add<CanvasHueModifiableScript>().type = 7; // counts as the first
        hue.Configure(0.52f, Color.FromHex(0xffe4d1), Color.FromHex(0xff7229));
        GameLoop.Run(2);

        Assert.Same(one.Material, other.Material);
        Assert.NotSame(hue.hueMaterial, one.Material);
        Assert.Equal((0.52f, 1f), (one.Material!.GetFloat("_Hue"), one.Material.GetFloat("_Saturation", 1)));
        Assert.Equal((Color.FromHex(0xffe4d1).WithAlpha(0.5f), Color.FromHex(0xff7229)), (label.Color, label.Style.OutlineColor));
    }

    private static (Label Label, CurrencyViewScript View) AddWallet(Currency wallet)
    {
        var label = Widgets.Label(Widgets.Canvas("Map"), "", 20, 0, 0, 100, 30);
        var view = label.Object.Add<CurrencyViewScript>();
        view.text = label.Object.Add<LocalizedUITextScript>();
        view.Configure(wallet, CurrencyType.Credits);
        return (label, view);
    }
}
