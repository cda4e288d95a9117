using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>
/// There is a button at the beginning of each path, and one for each kind of unit beside them. The latter sends a unit along the path that
/// was last clicked.
/// </summary>
internal sealed class SpawnDebugControlBehaviour : Component
{
    private static readonly Color red = new(1, 0, 0), blue = new(0, 0, 1);

    /// <summary>The template of the path buttons.</summary>
    public Template buttonTemplate = null!;

    /// <summary>One for each template, in the same order.</summary>
    public GenericRectangleButtonBehaviour[] unitButtons = [];

    public Template[] unitTemplates = [];

    private readonly List<GenericRectangleButtonBehaviour> pathButtons = [];
    private Path? selectedGamePath;

    public void PathButtonsSetActive(bool active)
    {
        foreach (var button in pathButtons)
            if (button != null) button.Object.SetActive(active);
    }

    protected override void OnStart()
    {
        foreach (var path in UniqueGameObjects.GetWorld()!.gamePaths) AddPathButton(path);
        for (var i = 0; i < unitButtons.Length; i++)
        {
            var unit = unitTemplates[i];
            (unitButtons[i].selectedColor, unitButtons[i].releasedColor) = (red, blue);
            unitButtons[i].Unselect();
            unitButtons[i].onButtonReleased.Add(_ => Send(unit));
        }
    }

    protected override void OnEnable() => PathButtonsSetActive(true);

    protected override void OnDisable() => PathButtonsSetActive(false);

    private void AddPathButton(Path path)
    {
        var o = buttonTemplate.Instantiate();
        o.Name = $"{Object.Name}Button{pathButtons.Count}";
        o.Transform.SetParent(Transform);
        o.Transform.Place(path.GetSubpath(0).GetTruncatedNode(0).ToVector3());
        o.Add<ButtonTruncateToWindowBehaviour>();
        var button = o.Get<GenericRectangleButtonBehaviour>()!;
        button.selectedColor = button.releasedColor = red;
        button.Unselect();
        button.onButtonReleased.Add(Choose);
        pathButtons.Add(button);

        void Choose(GenericRectangleButtonBehaviour pressed)
        {
            selectedGamePath = path;
            foreach (var other in pathButtons) other.Unselect();
            pressed.Select();
        }
    }

    private void Send(Template template)
    {
        if (selectedGamePath == null) return;
        var lane = selectedGamePath.GetSubpath(Rng.Range(0, selectedGamePath.SubpathCount));
        var unit = template.Instantiate();
        unit.Transform.Place(lane.GetTruncatedNode(0).ToVector3());
        unit.Get<FollowPathBehaviour>()!.SetNavigator(new SubpathNavigator(lane, Utils.NO_PATH));
        unit.Get<MoveRightLeftRandomlyBehaviour>()?.Enabled = false;
    }
}
