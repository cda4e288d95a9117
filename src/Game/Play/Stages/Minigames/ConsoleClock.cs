using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Text;

namespace Quellmarch.Stages;

/// <summary>
/// Below a console: how much longer somebody has to stay there, including the time to undo what machines have done. Red while machines turn it
/// back; if it is ours, it is how long they still need to take it.
/// </summary>
[Requires(typeof(TextMesh))]
public sealed class ConsoleClock : Component
{
    private const int SecondsPerMinute = 60;

    private static readonly Color turnedBack = Color.FromHex(0xff7a5c);

    private CapturableScript console = null!;
    private TextMesh text = null!;
    private int shown = -1;

    protected override void OnCreate() => (console, text) = (GetInParents<CapturableScript>()!, Get<TextMesh>()!);

    protected override void OnLateFrame()
    {
        var isOurs = console.currentPlayer == Players.PLAYER_0;
        text.Visible = console.PlayerHasCapture() && (!isOurs || console.IsHeldBy(Players.PLAYER_1));
        if (!text.Visible) return;
        text.Color = isOurs || TriggerLogicMinigame16.IsUndone(console) ? turnedBack : Color.White;
        var (total, done) = (console.captureCooldown.total, console.captureCooldown.current);
        var seconds = (int)MathF.Ceiling(isOurs || console.capturePlayer == Players.PLAYER_0 ? total - done : total + done);
        if (seconds == shown) return;
        shown = seconds;
        text.Text = $"{seconds / SecondsPerMinute}:{seconds % SecondsPerMinute:00}";
    }
}
