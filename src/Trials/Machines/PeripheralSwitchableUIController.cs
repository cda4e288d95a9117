using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Two consoles that are taken within a second.</summary>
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
        Keys.Released(Key.Alpha1, "the first console is nobody's again", () => peripheralSwitch.Get<CapturableScript>()!.Capture(""));
        Keys.Released(Key.Alpha2, "the second console is nobody's again", () => peripheralSwitch2.Get<CapturableScript>()!.Capture(""));
    }
}
