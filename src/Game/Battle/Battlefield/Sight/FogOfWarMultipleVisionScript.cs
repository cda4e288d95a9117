namespace Quellmarch.Battlefield;

/// <summary>Selects the player from whose point of view the battle is shown. From then on, the fog can hide entities that enter the world.</summary>
public sealed class FogOfWarMultipleVisionScript : Component
{
    /// <summary>At least one; the first is selected initially.</summary>
    public List<FogOfWarVisionSystemVersion1> fogs = [];

    /// <summary>If false, entities that enter the world from now on are always visible.</summary>
    public bool temporaryVisionEnabled = true;

    private FogOfWarVisionSystemVersion1 selectedPlayerFog = null!;

    public int GetSelectedPlayer() => selectedPlayerFog.player;

    public bool IsSelectedPlayer(int player) => player == GetSelectedPlayer();

    public FogOfWarVisionSystemVersion1 GetSelectedFog() => selectedPlayerFog;

    public FogOfWarVisionSystemVersion1? GetPlayerFog(int player) => fogs.Find(fog => fog.player == player);

    public void SelectFog(FogOfWarVisionSystemVersion1 fog) => selectedPlayerFog = fog;

    protected override void OnCreate()
    {
        selectedPlayerFog = fogs[0];
        var world = UniqueGameObjects.GetWorld();
        if (world != null) world.EventEntityAdded.Add(HandleEventEntityAdded);
    }

    private void HandleEventEntityAdded(TargetableBehaviour targetable)
    {
        if (!temporaryVisionEnabled || targetable.Visible != null) return; // pooled entities already have theirs
        var visible = new SceneObject(targetable.Object.Name + "-PlayerVisible", targetable.Object).Add<VisibleComponent>();
        visible.Init(targetable.Object);
        targetable.Object.AddComponentIfNotExist<UpdateVisibleAnimatorsOptimizationScript>().Configure(visible);
    }
}
