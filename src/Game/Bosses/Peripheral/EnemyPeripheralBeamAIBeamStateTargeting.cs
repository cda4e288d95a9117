namespace Quellmarch.Bosses;

/// <summary>Chooses whom the beams chase.</summary>
public class EnemyPeripheralBeamAIBeamStateTargeting
{
    public void Init() => throw new NotImplementedException();

    public void SetBeamGuns(List<EnemyPeripheralBossLaserTargetFollower> beamGuns) => throw new NotImplementedException();

    /// <summary>The next search comes at once.</summary>
    public void Reload() => throw new NotImplementedException();

    public void Retarget(float dt) => throw new NotImplementedException();
}
