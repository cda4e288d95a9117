using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Two consoles that are taken within a second. 1 and 2 make them nobody's again.</summary>
internal sealed class PeripheralSwitchableUIController : BaseTestSceneScript
{
    private const float CaptureTime = 1;

    public ArmyPeripheralSwitchScript peripheralSwitch = null!, peripheralSwitch2 = null!;

    protected override void OnStart()
    {
        base.OnStart();
        // Their own settings come first.
        Work.Call(this, 1, () =>
        {
            foreach (var console in (ArmyPeripheralSwitchScript[])[peripheralSwitch, peripheralSwitch2])
                console.Get<CapturableScript>()!.SetCaptureCooldown(CaptureTime);
        });
    }

    protected override void OnFrame()
    {
        if (Input.Released(Key.Alpha1)) peripheralSwitch.Get<CapturableScript>()!.Capture("");
        if (Input.Released(Key.Alpha2)) peripheralSwitch2.Get<CapturableScript>()!.Capture("");
    }
}
