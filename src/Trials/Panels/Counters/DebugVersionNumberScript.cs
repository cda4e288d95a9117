using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Which game this is.</summary>
internal sealed class DebugVersionNumberScript : Component
{
    public Label versionText = null!;

    protected override void OnStart() => versionText.Text = $"Quellmarch {typeof(DebugVersionNumberScript).Assembly.GetName().Version!.ToString(3)}";
}
