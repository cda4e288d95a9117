using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Capturing a control point turns a switch, which reports it.</summary>
internal sealed class CapturableSwitchesTestScene : BaseTestSceneScript
{
    public CapturableScript capturable = null!;
    public Image bg = null!;
    public Label text = null!;

    protected override void OnStart()
    {
        base.OnStart();
        var shown = Object.Add<SwitchDebugTest>();
        (shown.bg, shown.text) = (bg, text);
        var link = capturable.Object.Add<CapturableSwitchScript>();
        link.turnOnTeam = Players.PLAYER_0;
        link.SetSwitch(shown);
    }
}
