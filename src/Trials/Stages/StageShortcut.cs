using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// A button on the panel that takes a stage to a later moment. It only works once. Everything runs faster until that moment is reached.
/// </summary>
internal abstract class StageShortcut : Component
{
    private const float CameraTime = 0.3f; // seconds of game time
    private const float Nearest = 30, Farthest = 60;

    private bool skipped;

    /// <summary>Nothing, where the stage has none.</summary>
    public static void AddTo(SceneObject tools, string stage)
    {
        if (stage == "Stage2") tools.Add<TriggerLogicStage2ShortcutLogic>();
        if (stage == "Stage8") tools.Add<BossStartFightShortcutLogic>();
    }

    protected abstract string Caption { get; }

    protected abstract float Haste { get; }

    protected void Skip()
    {
        if (skipped) return;
        skipped = true;
        Work.Start(this, Hurry());
    }

    protected override void OnStart()
    {
        var panel = UniqueGameObjects.GetDebugPanel();
        if (panel != null) panel.AddButton(Caption, _ => Skip(), button => button.SetActive(!skipped));
    }

    /// <summary>What has to happen on the way.</summary>
    protected abstract IEnumerator<Wait> Shortcut();

    /// <summary>Sends all squads there, and moves the view with them.</summary>
    protected static void Gather(Vector2 place)
    {
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads())
            squad.ChangeSquadPosition(place + Vector2.Normalize(Rng.InUnitCircle()) * Rng.Range(Nearest, Farthest), showFeedback: false);
        UniqueGameObjects.GetScrollManager()?.TweenCameraPosition(place, round: true, CameraTime, Easing.QuadOut);
    }

    protected static List<T> FindAll<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }

    private IEnumerator<Wait> Hurry()
    {
        Time.Scale = Haste;
        yield return Wait.For(Work.Start(this, Shortcut()));
        Time.Scale = 1;
    }
}
