using System.Numerics;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

// What its hands do to the ground.
public sealed partial class FellwrightBossControllerImplementation
{
    private static readonly Interval nextStomp = new(0.05f, 0.15f), firstRandomStomp = new(0, 0.1f);

    /// <summary>One warning covers as many places of a hand's way.</summary>
    private const int PlacesPerWarning = 3;

    public Template stompAttackTemplate = null!;
    public Template? stompWarningTemplate;

    private readonly Damage stompDamage = new();

    /// <summary>From the strongest to the weakest.</summary>
    private readonly float[] stompDamageFactors = new float[3];

    /// <summary>How many places in a row are hit so hard, from the strongest to the weakest.</summary>
    private readonly int[] stompDamageSecuences = new int[3];

    private FellwrightBossStompSecuence leftHandSecuencesParent = null!, rightHandSecuencesParent = null!; // from its first place on

    private readonly List<ProjectileWarningDecal> stompWarnings = [];

    /// <summary>Where the raised hand will beat.</summary>
    private List<Vector2>? announcedStomps;

    public void LeftHandStompAttack() => Beat(leftHandSecuencesParent);

    public void RightHandStompAttack() => Beat(rightHandSecuencesParent);

    /// <summary>For as long as a hand is raised, one sees where the ground will burst.</summary>
    public void AnnounceStomps(bool isLeft)
    {
        EndStompAnnouncement();
        announcedStomps = GetStompAttackSecuence(isLeft ? leftHandSecuencesParent : rightHandSecuencesParent);
        for (var i = 0; i < announcedStomps.Count; i += PlacesPerWarning)
        {
            var sign = stompWarningTemplate == null ? null : PoolManager.Spawn(stompWarningTemplate);
            if (sign == null) return;
            var warning = sign.Get<ProjectileWarningDecal>()!;
            warning.ShowWarning(announcedStomps[i].X, announcedStomps[i].Y);
            stompWarnings.Add(warning);
        }
    }

    public void EndStompAnnouncement()
    {
        foreach (var warning in stompWarnings) warning.HideWarning();
        stompWarnings.Clear();
        announcedStomps = null;
    }

    public List<Vector2> GetStompAttackSecuence(FellwrightBossStompSecuence parent) => parent.GetSecuencePositions();

    /// <summary>The ground bursts at one place after the other, ever weaker.</summary>
    public void StompAttackSecuence(List<Vector2> positions)
    {
        var (level, left, delay) = (0, stompDamageSecuences[0], 0f);
        foreach (var position in positions)
        {
            Stomp(position.ToVector3(), delay, FellwrightBossDecal.damageDecalTypes.GetItemOrLast(level));
            PlayStompSounds();
            // A count of 0 or less is never used up.
            if (--left == 0) left = stompDamageSecuences.GetItemOrLast(++level);
            delay += nextStomp.Random();
        }
    }

    public Vector3 GetRandomStompPosition() => locationConfiguration.stompConfiguration.stompAreas.DFRandomItem().ToVector3();

    /// <summary>The ground bursts here and there.</summary>
    public void CreateRandomStompAttacks()
    {
        var delay = firstRandomStomp.Random();
        for (var i = 0; i < GetAttackingConfiguration().stompExplosionsPerAttack; i++)
        {
            Stomp(GetRandomStompPosition(), delay, FellwrightBossDecalDamage.Medium);
            delay += nextStomp.Random();
        }
    }

    private void Beat(FellwrightBossStompSecuence hand)
    {
        var places = announcedStomps ?? GetStompAttackSecuence(hand);
        EndStompAnnouncement();
        StompAttackSecuence(places);
    }

    private void Stomp(Vector3 place, float delay, FellwrightBossDecalDamage level)
    {
        var stomp = PoolManager.Spawn(stompAttackTemplate);
        if (stomp == null) return;
        var attack = stomp.Get<FellwrightBossStompAttack>()!;
        attack.Configure(stompDamage, Targetable.EnemyPlayers, stompDamageFactors);
        attack.Attack(place, delay, level);
    }
}
