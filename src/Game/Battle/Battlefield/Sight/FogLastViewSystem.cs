namespace Quellmarch.Battlefield;

/// <summary>Gives a marker to each entity that the player should remember, and a new one for each of its lives.</summary>
public sealed class FogLastViewSystem : Component
{
    /// <summary>The player who remembers.</summary>
    public string team = Players.PLAYER_0;

    public Template markerTemplate = null!;

    protected override void OnCreate()
    {
        var world = UniqueGameObjects.GetWorld();
        if (world != null) world.EventEntityAdded.Add(HandleEventEntityAdded);
    }

    private void HandleEventEntityAdded(TargetableBehaviour targetable)
    {
        var configurator = targetable.Get<FogLastViewConfiguratorScript>();
        if (configurator != null && !configurator.HasMarker) CreateFogLastViewObject(configurator);
    }

    private void CreateFogLastViewObject(FogLastViewConfiguratorScript configurator)
    {
        var o = PoolManager.Spawn(markerTemplate);
        if (o == null) return;
        var marker = o.Get<FogLastViewObjectScript>()!;
        marker.Configure(VisionSystemScript.Instance!.GetPlayerVision(Players.GetPlayerNumber(team)), configurator);
        configurator.Attach(marker);
    }
}
