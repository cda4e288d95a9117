using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>A planet that is green again once all of its stages are won. When the player returns from the last one, he sees it happen.</summary>
public sealed class GreenPlanet : Component
{
    private const string Ending = "_green";

    public Planet planet;

    /// <summary>Its object is inactive until then.</summary>
    public SpreadingGround ground = null!;

    /// <summary>Each of them takes the place of the picture with the same name without "_green".</summary>
    [NameOf("sprite")] public List<string> pictures = [];

    /// <summary>The inactive objects below this one appear.</summary>
    public SceneObject melted = null!;

    /// <summary>What has no place on a green planet.</summary>
    public List<SceneObject> gone = [];

    private readonly List<(Vector2 Place, Action Change)> changes = []; // until the green ground is there

    // Before the planet is moved: the ground belongs to a place in the scene.
    protected override void OnAssembled()
    {
        var stages = GameManager.GetInstance().GetStagesManager();
        if (!stages.GetPlanetInfo(planet).IsWon) return;
        CollectChanges();
        ground.Object.SetActive(true);
        if (stages.GetNotShownCompletedAnimationStage() != null) ground.Spread();
        else ground.Cover();
        ChangeWhatIsGreen();
    }

    protected override void OnFrame()
    {
        if (changes.Count > 0) ChangeWhatIsGreen();
    }

    private void CollectChanges()
    {
        var pictured = new List<NamedSpriteComponent>();
        Object.GetAllInChildren(pictured, includeInactive: true);
        foreach (var one in pictured)
            if (pictures.Contains(one.spriteName + Ending)) Add(one.Object, () => one.SetSpriteWithName(one.spriteName + Ending));
        for (var i = 0; i < melted.Transform.ChildCount; i++)
        {
            var one = melted.Transform.Child(i).Object;
            Add(one, () => one.SetActive(true));
        }
        foreach (var one in gone) Add(one, () => one.SetActive(false));

        void Add(SceneObject one, Action change) => changes.Add((one.Transform.Position.ToVector2(), change));
    }

    private void ChangeWhatIsGreen()
    {
        for (var i = changes.Count - 1; i >= 0; i--)
        {
            if (!ground.Covers(changes[i].Place)) continue;
            changes[i].Change();
            changes.RemoveAt(i);
        }
    }
}
