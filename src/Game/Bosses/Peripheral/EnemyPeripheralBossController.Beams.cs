using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

// What he fires himself.
public sealed partial class EnemyPeripheralBossController
{
    public Template beamGunTemplate = null!;
    public Template blastProjectileTemplate = null!;

    /// <summary>Carries the guns.</summary>
    public SceneObject beamReferencePosition = null!;

    /// <summary>A child for each place where a beam can begin.</summary>
    public SceneObject beamPositionsReference = null!;

    /// <summary>A child for each place where a blast can begin, with its height.</summary>
    public SceneObject blastAttackPositionsReference = null!;

    /// <summary>At whom he may blast.</summary>
    public CustomAttack blastAttack = new();

    private readonly Damage beamDamage = new(), blastDamage = new();
    private readonly List<EnemyPeripheralBossLaserTargetFollower> beamGunList = [];
    private readonly List<Transform> shuffledBeamPositions = [];
    private PositionsReference blastPositionsReference = null!; // from his creation on

    /// <summary>In the order in which they were made.</summary>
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

    /// <summary>So many of them, from places that chance chooses.</summary>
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

    /// <summary>He needs them no more.</summary>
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
