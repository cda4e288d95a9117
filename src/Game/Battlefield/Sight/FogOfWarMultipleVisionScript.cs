using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield;

/// <summary>Through whose eyes the battle is watched. What enters the world can be hidden from then on.</summary>
public class FogOfWarMultipleVisionScript : Component
{
    /// <summary>At least one; the first is watched at the beginning.</summary>
    public List<FogOfWarVisionSystemVersion1> fogs = [];

    /// <summary>Off, what enters the world from now on is always shown.</summary>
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
        if (!temporaryVisionEnabled || targetable.Visible != null) return; // pooled entities keep theirs
        var visible = new SceneObject(targetable.Object.Name + "-PlayerVisible", targetable.Object).Add<VisibleComponent>();
        visible.Init(targetable.Object);
        targetable.Object.AddComponentIfNotExist<UpdateVisibleAnimatorsOptimizationScript>().Configure(visible);
    }
}
