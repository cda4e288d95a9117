/*
 * Shows the animated specials of a template in the world, with their names laid over them in the
 * interface. The page itself only adds a component to its area; that component creates the
 * specials and names when it is enabled and destroys both when it is disabled, so Refresh has
 * nothing to do.
 */
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Menus;

namespace Quellmarch.Developer;

/// <summary>All the kinds of life on the map's planets.</summary>
internal sealed class PlanetSpecialsPage : ProgressPage
{
    public override string Title => "Map's life";

    public override void Build(RectTransform area) => area.Object.Add<PlanetSpecialsShow>();

    public override void Refresh() { }
}

/// <summary>They start over each time the page is opened. Those that wait for a signal have a button.</summary>
internal sealed class PlanetSpecialsShow : Component
{
    private const float Below = 46;

    private SceneObject? specials;
    private RectTransform? names;

    protected override void OnEnable()
    {
        specials = Assets.LoadTemplate("developer/planet_specials")!.Instantiate();
        // The area lies below the canvas center. Moving the box up by the same amount puts its
        // origin at the center, so world positions can serve as label positions.
        names = Widgets.Box(this, "Names", 0, -Get<RectTransform>()!.AnchoredPosition.Y, 0, 0);
        for (var i = 0; i < specials.Transform.ChildCount; i++) AddName(names, specials.Transform.Child(i).Object);
    }

    protected override void OnDisable()
    {
        if (specials != null) specials.Destroy();
        if (names != null) names.Object.Destroy();
    }

    private static void AddName(RectTransform names, SceneObject one)
    {
        var (x, y) = (one.Transform.Position.X, one.Transform.Position.Y - Below);
        // Only an exoskeleton with autostart off gets past this block, and so a button.
        if (one.Get<PlanetSpecial>() is not PlanetSpecialExoskeleton { autostart: false } waiting)
        {
            Widgets.Label(names, one.Name, 17, x, y, 210, 30);
            return;
        }

        if (waiting is PlanetSpecialExoskeletonInAndLoopImpl) one.SetActive(false); // not visible yet
        Widgets.Button(names, one.Name, Tone.Green, x, y, 204, 40).Clicked.Add(() =>
        {
            one.SetActive(true);
            waiting.PlayAnimation();
        });
    }
}
