using System.IO;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Hud;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>
/// Three eyes that watch over switches. Each one flickers while it is being hacked, and looks our way from then on. In the end, they have
/// something to say.
/// </summary>
public sealed class EyeSpecialControllerScript : Component
{
    private const string FlickerSound = "EyeSpecialState1to2", HackedSound = "EyeSpecialState2to3";
    private const string FirstLineSound = "EyeSpecialPhase1", SecondLineSound = "EyeSpecialPhase2";
    private const float FirstLineDuration = 2; // seconds

    /// <summary>A <see cref="SpecialMinigame12Configuration"/> with a conversation of two lines. If it isn't set, no one says anything.</summary>
    public TextAsset? dialogsConfigurationTextAsset;

    public UnitDialog dialog = null!;

    /// <summary>Seconds of silence between the lines.</summary>
    public float hideDialogDelay = 0.25f;

    /// <summary>Each has a <see cref="Sprite2dSpriteAnimatorByLayers"/> on itself or below it.</summary>
    public List<SceneObject> eyes = [];

    [NameOf("clip")] public string hackingClipName = "watching_eye_hacking", hackedClipName = "watching_eye_hacked";

    /// <summary>Shown at an eye when it changes.</summary>
    public ProjectileParticleConfiguration projectileParticleConfig = new();

    private Clip hackingClip = null!, hackedClip = null!;
    private SpecialMinigame12DialogSecuence? selectedSecuence;

    public void StartHackingEye1() => StartHacking(0);

    public void StartHackingEye2() => StartHacking(1);

    public void StartHackingEye3() => StartHacking(2);

    public void HackEye1() => HackEye(0);

    public void HackEye2() => HackEye(1);

    public void HackEye3() => HackEye(2);

    /// <summary>Starts the conversation.</summary>
    public void StartEndSpecial() => ShowDialogueIndex();

    protected override void OnStart()
    {
        hackingClip = SpriteCache.Instance.GetAnimation(hackingClipName);
        hackedClip = SpriteCache.Instance.GetAnimation(hackedClipName);
        if (dialogsConfigurationTextAsset == null) return;
        try { selectedSecuence = SpecialMinigame12Configuration.Read(dialogsConfigurationTextAsset).customDialogs.FirstOrDefault(); }
        catch (InvalidDataException mistake) { Log.Error(mistake.Message, this); }
    }

    /// <summary>Otherwise the speech bubble would stay.</summary>
    protected override void OnDisable()
    {
        if (selectedSecuence != null && dialog != null) dialog.Hide();
    }

    private void StartHacking(int index) => Change(eyes[index], FlickerSound, hackingClip);

    private void HackEye(int index) => Change(eyes[index], HackedSound, hackedClip);

    private void Change(SceneObject eye, string sound, Clip clip)
    {
        new AudioHandlerSoundGroup(sound).Play();
        eye.GetInChildren<Sprite2dSpriteAnimatorByLayers>()!.Play(clip);
        ParticleSystem.Instance.Spawn(Object, eye.Transform.Position.ToVector2().ToVector3(), Vector3.UnitY, projectileParticleConfig, 1);
    }

    private void ShowDialogueIndex()
    {
        if (selectedSecuence is { specialUnitDialogs: { Length: >= 2 } lines }) Work.Start(this, ShowDialogRoutine(lines, lines[0].duration));
        else Log.Error("The eyes have nothing to say", this);
    }

    private IEnumerator<Wait> ShowDialogRoutine(SpecialMinigame12UnitDialog[] lines, float duration)
    {
        Say(lines[0], FirstLineSound);
        yield return Wait.Seconds(FirstLineDuration);
        dialog.Hide();
        yield return Wait.Seconds(hideDialogDelay);
        Say(lines[1], SecondLineSound);
        yield return Wait.Seconds(duration);
        dialog.Hide();
    }

    private void Say(SpecialMinigame12UnitDialog line, string sound)
    {
        new AudioHandlerSoundGroup(sound).Play();
        dialog.SetText(Localization.GetLocalizedString(line.key));
        dialog.Show();
    }
}
