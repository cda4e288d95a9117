using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The marker of a stage, which shows whether it is completed and at which difficulty.</summary>
[Requires(typeof(StateAnimator))]
public sealed class StageIndicatorScript : Component
{
    private const string Won = "CompletedStart", WonLoop = "CompletedLoop", Reached = "IncompleteStart", ReachedLoop = "IncompleteLoop";

    public CanvasGroup canvasGroup = null!;
    public NamedImage difficultyIcon = null!;

    /// <summary>One for each difficulty, the easiest first.</summary>
    [NameOf("sprite")] public List<string> difficultyImages = [];

    [NameOf("sound")] public string soundCompleteName = "", soundUnlockedName = "";

    /// <summary>Shows the number of the stage in the campaign.</summary>
    public Label? number;

    /// <summary>The first one covers a locked stage, and the lights are off. Special missions have a separate state for this.</summary>
    public SceneObject? lockedImage, lights;

    [Plays(WonLoop, ReachedLoop), Plays(Won, Reached, Awaits = nameof(OnAnimationCompleted))]
    private StateAnimator animator = null!;

    private IAudiable soundComplete = new NullAudiable(), soundUnlocked = new NullAudiable();
    private Action<StageIndicatorScript>? animationCompletedCallback;

    public string StageId { get; private set; } = "";

    public void SetStageId(string id, StagesManager stages)
    {
        StageId = id;
        if (number != null) number.Text = $"{stages.GetCampaignDefinition().GetStageNumberById(id)}";
        var progress = stages.GetStageProgress(id, createIfNotExists: false);
        var isWon = progress?.IsCompleted() == true;
        var isLocked = progress?.IsLocked() == true && !isWon;
        if (lockedImage != null) lockedImage.SetActive(isLocked);
        if (lights != null) lights.SetActive(!isLocked);
        difficultyIcon.Object.SetActive(isWon);
        if (isWon) difficultyIcon.Show(difficultyImages[(int)progress!.difficulty]);
    }

    public void Show() => (canvasGroup.Alpha, canvasGroup.Interactable, canvasGroup.BlocksPointer) = (1, true, true);

    public void Hide() => (canvasGroup.Alpha, canvasGroup.Interactable, canvasGroup.BlocksPointer) = (0, false, false);

    public void PlayIncomplete(Action<StageIndicatorScript>? completed) => Play(Reached, completed, soundUnlocked);

    public void PlayCompleted(Action<StageIndicatorScript>? completed) => Play(Won, completed, soundComplete);

    public void PlayIncompleteLoop() => Play(ReachedLoop, null, null);

    public void PlayCompletedLoop() => Play(WonLoop, null, null);

    /// <summary>Called at the end of both start animations.</summary>
    public void OnAnimationCompleted()
    {
        var completed = animationCompletedCallback;
        animationCompletedCallback = null;
        completed?.Invoke(this);
    }

    protected override void OnCreate()
    {
        animator = Get<StateAnimator>()!;
        soundComplete = new AudioHandlerSoundGroup(soundCompleteName);
        soundUnlocked = new AudioHandlerSoundGroup(soundUnlockedName);
    }

    // Played without a position, because the marker isn't on a battlefield.
    private void Play(string state, Action<StageIndicatorScript>? completed, IAudiable? sound)
    {
        animationCompletedCallback = completed;
        animator.Play(state);
        sound?.Play();
    }
}
