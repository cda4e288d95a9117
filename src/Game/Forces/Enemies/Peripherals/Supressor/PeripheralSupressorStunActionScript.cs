using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>Doesn't show the stun while the supressor is in its hole.</summary>
public sealed class PeripheralSupressorStunActionScript : StunActionScript
{
    private PeripheralSupressorInstallerScript? supressorInstaller;

    protected override void OnCreate()
    {
        base.OnCreate();
        supressorInstaller = Get<PeripheralSupressorInstallerScript>();
    }

    protected override void PlayStunAnimation()
    {
        if (supressorInstaller == null || !supressorInstaller.IsInstalled) base.PlayStunAnimation();
    }
}
