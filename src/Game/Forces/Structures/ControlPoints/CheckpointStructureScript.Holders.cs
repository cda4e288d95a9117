using Quellmarch.Battlefield;

namespace Quellmarch.Structures;

// The tower holders. While the player has a tower on one of them, the structure is invulnerable.
public partial class CheckpointStructureScript
{
    public List<TowerHolderScript> towerHolders = [];
    public Template? towerHolderTemplate;

    private bool towerHoldersBuilt;
    private int currentHolder;      // the number of holders built individually
    private int currentTowersBuilt; // only counted for the player

    private CheckpointPlayerHoldersLocation? Places =>
        checkpoint == null || targetable == null ? null : checkpoint.GetTeamHolderLocation(targetable.playerName);

    public List<TowerHolderScript> GetTowerHolders() => towerHolders;

    public void SetTowerHolders(List<TowerHolderScript> holders) => towerHolders = [.. holders];

    public bool HasTowerHolders() => towerHolders.Count > 0;

    public int GetMaxHolderLocations(string player) => checkpoint == null ? 0 : checkpoint.GetTeamHolderLocation(player)?.positions.Count ?? 0;

    public bool AreEmptyHoldersAvailable() => Places is { } places && currentHolder < places.positions.Count;

    public TowerHolderScript? NextEmptyTowerHolder() => towerHolders.Find(holder => holder.IsEmpty);

    /// <summary>Builds all holders of the control point, once.</summary>
    public void BuildHolders(bool instantaneous)
    {
        if (towerHoldersBuilt) return;
        towerHoldersBuilt = true;
        towerHolders.Clear();
        if (Places is not { } places) return;
        foreach (var position in places.positions) AddTowerHolder(position, instantaneous);
    }

    /// <summary>Null if all places are occupied.</summary>
    public TowerHolderScript? BuildNextTowerHolder()
    {
        if (!AreEmptyHoldersAvailable()) return null;
        var holder = AddTowerHolder(Places!.positions[currentHolder], instantaneous: true);
        if (holder != null) currentHolder++;
        return holder;
    }

    /// <summary>The position is relative to the control point.</summary>
    public virtual TowerHolderScript? AddTowerHolder(Vector2 position, bool instantaneous)
    {
        var o = towerHolderTemplate == null ? null : PoolManager.Spawn(towerHolderTemplate);
        if (o == null) return null;
        var place = Transform.Position.ToVector2() - constructionOffset.ToVector2() + position;
        o.Transform.Place(new Vector3(place.RoundCoordinates(), 0));
        o.GetInChildren<TargetableBehaviour>()?.ChangePlayer(targetable!.playerName);
        var holder = o.Get<TowerHolderScript>()!;
        holder.Init();
        if (targetable!.playerName == Players.PLAYER_0)
        {
            holder.EventTowerBuilt.Add(OnTowerBuilt);
            holder.EventTowerRemoved.Add(OnTowerRemoved);
        }
        towerHolders.Add(holder);
        if (checkpoint != null && o.Get<TowerHolderStructureLinkScript>() is { } link) link.Connect(checkpoint, instantaneous);
        return holder;
    }

    private void OnTowerBuilt(TowerHolderScript holder, TowerScript tower)
    {
        currentTowersBuilt++;
        SetVulnerable(false);
    }

    private void OnTowerRemoved(TowerHolderScript holder, TowerScript tower)
    {
        currentTowersBuilt = Math.Max(currentTowersBuilt - 1, 0);
        if (currentTowersBuilt == 0) SetVulnerable(true);
    }

    private void SetVulnerable(bool vulnerable)
    {
        if (health == null) return;
        health.Enabled = vulnerable;
        health.Invulnerable = !vulnerable;
    }

    private void RemoveHolders()
    {
        foreach (var holder in towerHolders) holder.RemoveHolder();
        towerHolders.Clear();
    }

    private void ForgetHolders()
    {
        towerHolders.Clear();
        (towerHoldersBuilt, currentHolder, currentTowersBuilt) = (false, 0, 0);
    }
}
