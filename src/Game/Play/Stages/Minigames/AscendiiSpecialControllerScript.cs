using System.IO;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Hud;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>An old thinker in his jar. When the jar breaks, he stretches, says three things and is beamed home.</summary>
public sealed class AscendiiSpecialControllerScript : Component
{
    [NameOf("sound")] private const string Breaking = "CapsuleBreak", Beam = "TeleportOutSound";

    /// <summary>The sound for each of his lines.</summary>
    private static readonly string[] voices = ["EyeSpecialPhase1", "EyeSpecialPhase2", "EyeSpecialPhase1"];

    public SpriteAnimator ascendiAnimator = null!, glassAnimator = null!;

    /// <summary>Each of these clips plays once.</summary>
    [NameOf("clip")] public string ascendiClipName = "", glassBreakClipName = "", ascendiTpClipName = "";

    /// <summary>Plays while he speaks. If it is empty, he doesn't move.</summary>
    [NameOf("clip")] public string talkClipName = "";

    /// <summary>A <see cref="SpecialMinigame12Configuration"/>. If it isn't set, he says nothing.</summary>
    public TextAsset? dialogsConfigurationTextAsset;

    public UnitDialog dialog = null!;

    /// <summary>Seconds of silence between two lines.</summary>
    public float hideDialogDelay = 0.25f;

    private Clip ascendiClip = null!, glassBreakClip = null!, ascendiTpClip = null!;
    private SpecialMinigame12DialogSecuence selectedSecuence = new();

    /// <summary>Raised when he is gone.</summary>
    public Event EventHome { get; } = new();

    /// <summary>Called when the glass breaks.</summary>
    public void StartEnd()
    {
        ascendiAnimator.PlayFromFrame(ascendiClip, 0);
        ascendiAnimator.Completed.Add(StartDialogueEvent);
        glassAnimator.PlayFromFrame(glassBreakClip, 0);
        new AudioHandlerSoundGroup(Breaking).Play(Transform);
    }

    protected override void OnCreate()
    {
        dialog.SetTarget(ascendiAnimator.Transform);
        (ascendiClip, glassBreakClip, ascendiTpClip) = (Find(ascendiClipName), Find(glassBreakClipName), Find(ascendiTpClipName));
        if (dialogsConfigurationTextAsset == null) return;
        try { selectedSecuence = SpecialMinigame12Configuration.Read(dialogsConfigurationTextAsset).customDialogs.FirstOrDefault() ?? selectedSecuence; }
        catch (InvalidDataException mistake) { Log.Error(mistake.Message, this); }
    }

    private static Clip Find(string name) => SpriteCache.Instance.GetAnimation(name);

    private void StartDialogueEvent(SpriteAnimator animator, Clip clip)
    {
        animator.Completed.Remove(StartDialogueEvent);
        Work.Start(this, ShowDialogRoutine());
    }

    private IEnumerator<Wait> ShowDialogRoutine()
    {
        if (talkClipName != "") ascendiAnimator.Play(Find(talkClipName));
        var lines = selectedSecuence.specialUnitDialogs;
        for (var i = 0; i < lines.Length; i++)
        {
            if (i > 0) yield return Wait.Seconds(hideDialogDelay);
            dialog.SetText(Localization.GetLocalizedString(lines[i].key)); // comes first, because it has an animation of its own
            dialog.Show();
            new AudioHandlerSoundGroup(voices[i % voices.Length]).Play(Transform);
            yield return Wait.Seconds(lines[0].duration);
            dialog.Hide();
        }
        new AudioHandlerSoundGroup(Beam).Play(Transform);
        ascendiAnimator.Completed.Add(LeaveForHome);
        ascendiAnimator.PlayFromFrame(ascendiTpClip, 0);
    }

    private void LeaveForHome(SpriteAnimator animator, Clip clip)
    {
        animator.Completed.Remove(LeaveForHome);
        PoolManager.ReturnToPoolOrDestroy(animator.Object);
        EventHome.Raise();
    }
}
