
namespace Quellmarch.Stages;

/// <summary>Ground that is already broken: its cracks stay, with rocks in them.</summary>
public sealed class EnemyRaadSeismicDeviceRandomCracksCreator : Component
{
    public void InitCracks()
    {
        var cracks = new List<EnemyRaadSeismicDeviceCrackScript>();
        Object.GetAllInChildren(cracks);
        cracks.ForEach(static crack => crack.CrackAndStay());
    }
}
