using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>Nobody sees how it feels in its hole.</summary>
public class PeripheralSupressorStunActionScript : StunActionScript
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
