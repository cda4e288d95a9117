using Quellmarch.Battlefield;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Two consoles that can be captured within a second.</summary>
internal sealed class PeripheralSwitchableUIController : BaseTestSceneScript
{
    private const float CaptureTime = 1;

    public ArmyPeripheralSwitchScript peripheralSwitch = null!, peripheralSwitch2 = null!;

    protected override void OnStart()
    {
        base.OnStart();
        // Waits until they have read their own settings.
        Work.Call(this, 1, () =>
        {
            foreach (var console in (ArmyPeripheralSwitchScript[])[peripheralSwitch, peripheralSwitch2])
                console.Get<CapturableScript>()!.SetCaptureCooldown(CaptureTime);
        });
        Keys.Released(Key.Alpha1, "the first console is nobody's again", () => peripheralSwitch.Get<CapturableScript>()!.Capture(""));
        Keys.Released(Key.Alpha2, "the second console is nobody's again", () => peripheralSwitch2.Get<CapturableScript>()!.Capture(""));
    }
}
