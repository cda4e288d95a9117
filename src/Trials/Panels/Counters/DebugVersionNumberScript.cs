using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Shows the version of the game.</summary>
internal sealed class DebugVersionNumberScript : Component
{
    public Label versionText = null!;

    protected override void OnStart() => versionText.Text = $"Quellmarch {typeof(DebugVersionNumberScript).Assembly.GetName().Version!.ToString(3)}";
}
