using Quellmarch.Hud;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Makes a unit speak, and shows with a mouse what to do with it.</summary>
internal sealed class HintTrials : Component
{
    private static readonly string[] words =
    [
        "Who ate my crystal?", "I file this under \"later\". Come back with form 7, signed by everybody you have ever met."
    ];

    public SceneObject speaker = null!;
    public Template unitDialog = null!;
    public Template dragTutorial = null!;
    public Template doubleTapTutorial = null!;

    private UnitDialog? dialog;
    private DragTutorialScript? drag;
    private DoubleTapTutorialScript? doubleTap;
    private int said;

    public void Talk()
    {
        if (dialog == null)
        {
            dialog = unitDialog.Instantiate().Get<UnitDialog>()!;
            UniqueGameObjects.GetGameHud()!.AddElement(dialog.Object);
            dialog.SetTarget(speaker.Transform);
        }
        var step = said++ % (words.Length + 1);
        if (step == words.Length) dialog.Hide();
        else dialog.SetText(words[step]);
        if (step == 0) dialog.Show();
    }

    public void SwitchDrag()
    {
        if (drag != null) drag.Hide();
        drag = drag != null ? null : PoolManager.Spawn(dragTutorial)!.Get<DragTutorialScript>()!;
        if (drag != null) drag.DrawLine(speaker.Transform.Position.ToVector2(), speaker.Transform.Position.ToVector2() + new Vector2(260, -70));
    }

    public void SwitchDoubleTap()
    {
        if (doubleTap != null) doubleTap.Hide();
        doubleTap = doubleTap != null ? null : PoolManager.Spawn(doubleTapTutorial)!.Get<DoubleTapTutorialScript>()!;
        if (doubleTap != null) doubleTap.Show(speaker.Transform.Position.ToVector2());
    }

    protected override void OnStart() =>
        TrialColumn.Add(this, new Vector2(-130, -110), ("Talk", Talk), ("Send hint", SwitchDrag), ("Double click", SwitchDoubleTap));
}
