using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>A planet that is green again once all of its stages are won.</summary>
public sealed class GreenPlanet : Component
{
    private const string Ending = "_green";

    public Planet planet;

    /// <summary>Its object is inactive until then.</summary>
    public SpreadingGround ground = null!;

    /// <summary>Each of them takes the place of the picture with the same name without "_green".</summary>
    [NameOf("sprite")] public List<string> pictures = [];

    /// <summary>What has no place on a green planet.</summary>
    public List<SceneObject> gone = [];

    protected override void OnStart()
    {
        if (!GameManager.GetInstance().GetStagesManager().GetPlanetInfo(planet).IsWon) return;
        ground.Object.SetActive(true);
        ground.Cover();
        var shown = new List<NamedSpriteComponent>();
        Object.GetAllInChildren(shown, includeInactive: true);
        foreach (var one in shown)
            if (pictures.Contains(one.spriteName + Ending)) one.SetSpriteWithName(one.spriteName + Ending);
        foreach (var one in gone) one.SetActive(false);
    }
}
