using Quellmarch.Engine.Text;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Hud;

public sealed class CooldownViewTests
{
    private readonly Accumulator cooldown = new() { total = 4 };

    public CooldownViewTests() => GameLoop.Reset();

    [Theory]
    [InlineData(true, "3.4 s")]
    [InlineData(false, "3.5 s")]
    public void The_text_counts_down_and_is_gone_at_the_end(bool decimalValue, string shown)
    {
        var view = Template.Build("Seconds", o =>
        {
            var made = o.Add<CooldownLabelTextBehaviour>();
            (made.text, made.decimalValue) = (o.Add<TextMesh>(), decimalValue);
            made.text.Text = "{0:0.0} s";
        }).Instantiate().Get<CooldownLabelTextBehaviour>()!;
        view.SetCooldown(cooldown);
        cooldown.current = 0.53f;
        GameLoop.Run(2);
        Assert.Equal((shown, true), (view.text.Text, view.text.Enabled));
        cooldown.Fill();
        GameLoop.Run(1);
        Assert.False(view.text.Enabled);
    }
}
