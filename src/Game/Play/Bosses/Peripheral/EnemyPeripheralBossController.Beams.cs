using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

// The shots that he fires himself.
public sealed partial class EnemyPeripheralBossController
{
    public Template beamGunTemplate = null!;
    public Template blastProjectileTemplate = null!;

    /// <summary>The object that carries the guns.</summary>
    public SceneObject beamReferencePosition = null!;

    /// <summary>One child for each place where a beam can start.</summary>
    public SceneObject beamPositionsReference = null!;

    /// <summary>One child for each place where a blast can start, with its height.</summary>
    public SceneObject blastAttackPositionsReference = null!;

    /// <summary>Finds the targets of his blasts.</summary>
    [Setting("blastDamage?", Into = "searcherParameters")] public CustomAttack blastAttack = new();

    [Setting("beamDamage?")] private readonly Damage beamDamage = new();
    [Setting("blastDamage?")] private readonly Damage blastDamage = new();
    private readonly List<EnemyPeripheralBossLaserTargetFollower> beamGunList = [];
    private readonly List<Transform> shuffledBeamPositions = [];
    private PositionsReference blastPositionsReference = null!;

    /// <summary>In the order in which they were created.</summary>
    public List<EnemyPeripheralBossLaserTargetFollower> BeamGuns => beamGunList;

    public Damage BlastDamage => blastDamage;
    public PositionsReference GetBlastPositionsReference => blastPositionsReference;

    public void CreateBeams(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var gun = PoolManager.Spawn(beamGunTemplate);
            if (gun == null) return;
            gun.Transform.SetParent(beamReferencePosition.Transform);
            gun.Transform.LocalPosition = default;
            gun.Get<RateDamageScript>()!.projectileDamage!.Configure(Object, beamDamage, GetTargetTeams, null);
            beamGunList.Add(gun.GetInChildren<EnemyPeripheralBossLaserTargetFollower>()!);
        }
    }

    /// <summary>Turns on this many beams, from randomly chosen places.</summary>
    public void TurnOnBeams(int currentBeams)
    {
        shuffledBeamPositions.Clear();
        for (var i = 0; i < beamPositionsReference.Transform.ChildCount; i++) shuffledBeamPositions.Add(beamPositionsReference.Transform.Child(i));
        shuffledBeamPositions.Shuffle();
        for (var i = 0; i < beamGunList.Count; i++)
        {
            if (i >= currentBeams)
            {
                TurnOff(beamGunList[i]);
                continue;
            }
            beamGunList[i].SetPosition(shuffledBeamPositions[i].Position);
            beamGunList[i].Activate();
        }
    }

    public void TurnOffBeams()
    {
        foreach (var gun in beamGunList) TurnOff(gun);
    }

    /// <summary>He no longer needs them.</summary>
    public void DismissBeams()
    {
        foreach (var gun in beamGunList) PoolManager.ReturnToPoolOrDestroy(gun.laserGun.Object);
        beamGunList.Clear();
    }

    private static void TurnOff(EnemyPeripheralBossLaserTargetFollower gun)
    {
        gun.Deactivate();
        gun.TurnOff();
    }
}
