using System.Globalization;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Shows something about one player in a text. The initial text is the format.</summary>
internal abstract class DebugPlayerText : Component
{
    public string team = Players.PLAYER_0;
    public Label text = null!;

    private readonly Accumulator refreshCooldown = new() { total = 1 };
    private string textFormat = "";

    protected PlayerControllerBase? Player { get; private set; }

    protected static World World => UniqueGameObjects.GetWorld()!;

    protected abstract object[] GetValues();

    /// <summary>Called once a second, for values that take long to calculate.</summary>
    protected virtual void Count() { }

    protected override void OnStart() => (textFormat, Player) = (text.Text, World.GetPlayerController(team));

    protected override void OnLateFrame()
    {
        refreshCooldown.Increase(Time.Delta);
        if (refreshCooldown.IsFull())
        {
            refreshCooldown.Reset();
            Count();
        }
        text.Text = Player == null ? "" : string.Format(CultureInfo.InvariantCulture, textFormat, GetValues());
    }
}
