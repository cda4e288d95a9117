namespace Quellmarch.Bosses;

/// <summary>The places of the Raad's boss, which are the children of this object. Stages refer to them by number, starting at 1.</summary>
public sealed class RaadBossTransitionsController : Component
{
    private readonly List<RaadBossPositionScript> positions = [];

    public IReadOnlyList<RaadBossPositionScript> Positions => positions;

    /// <summary>The number of the current place; 0 before the fight.</summary>
    public int CurrentPosition { get; private set; }

    public RaadBossPositionScript? CurrentPlace => CurrentPosition == 0 ? null : positions[CurrentPosition - 1];

    /// <summary>Moves the fight there, and ends it everywhere else.</summary>
    public void GoToPosition(int position)
    {
        var next = At(position);
        foreach (var other in positions)
            if (other != next) other.LeavePosition();
        next.GoToPosition();
        CurrentPosition = position;
    }

    // In the order in which a stage calls them.
    public void SetSquadsPositions(int position) => At(position).SetSquadsPositions();
    public void ActivatePortal(int position) => At(position).ActivatePortal();
    public void PortalAlert(int position) => At(position).PortalAlert();
    public void SpawnBoss(int position) => At(position).SpawnBoss();
    public bool IsSpawningBoss(int position) => At(position).IsSpawningBoss;
    public void MoveRaroziraToStartPosition(int position) => At(position).MoveRaroziraToStartPosition();
    public void PrepareFight(int position) => At(position).PrepareFight();
    public void ActivateBoss(int position) => At(position).ActivateBoss();
    public void EnterPortal(int position) => At(position).EnterPortal();
    public void SetCinematicCameraBounds(int position) => At(position).SetCinematicCameraBounds();
    public void FadeOutRarozira(int position) => At(position).FadeOutRarozira();
    public void DestroyPortal(int position) => At(position).DestroyPortal(isFinal: position >= positions.Count);
    public void ShowPortalDestroyed(int position) => At(position).ShowPortalDestroyed();
    public void BringRaroziraBack(int position) => At(position).BringRaroziraBack();
    public void PlayBossDeathAnimation(int position) => At(position).PlayBossDeathAnimation();
    public void ShowBossDead(int position) => At(position).ShowBossDead();

    protected override void OnCreate()
    {
        Object.GetAllInChildren(positions, includeInactive: true);
        for (var i = 0; i < positions.Count; i++) positions[i].portalNumber = i + 1;
    }

    private RaadBossPositionScript At(int position) => position >= 1 && position <= positions.Count
        ? positions[position - 1]
        : throw new ArgumentOutOfRangeException(nameof(position), position, $"{Object.Name} has {positions.Count} places, numbered from 1");
}
