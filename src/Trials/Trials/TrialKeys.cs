using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>
/// The keys of a trial. Each key is declared once, with its action and the text that explains it on the screen. Trials declare their keys
/// when they start.
/// </summary>
public sealed class TrialKeys : Component
{
    private const string HelpTemplate = "developer/trials/help";
    private const float PauseButton = 66; // its width, including the gap

    /// <summary>Parts of error messages that the trial causes on purpose. Tests treat all other errors as failures.</summary>
    public List<string> expectedErrors = [];

    private readonly List<TrialKey> keys = [];
    private DebugHelpScreen? help;
    private int shown;

    /// <summary>Moves the explanations away from their corner if something else is there.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>In the order in which they were declared.</summary>
    public IReadOnlyList<TrialKey> All => keys;

    /// <summary>The keys of the component's trial.</summary>
    public static TrialKeys Of(Component trial)
    {
        var keys = trial.Get<TrialKeys>();
        return keys == null ? trial.Object.Add<TrialKeys>() : keys;
    }

    public void Released(Key key, string words, Action act) => Add(key, words, act, Input.Released);

    public void Pressed(Key key, string words, Action act) => Add(key, words, act, Input.Pressed);

    /// <summary>Runs the action in each frame while the key is held.</summary>
    public void Held(Key key, string words, Action act) => Add(key, words, act, Input.Held);

    /// <summary>Opens the help without any lines.</summary>
    internal static DebugHelpScreen OpenHelp(Vector2 offset)
    {
        var help = Assets.LoadTemplate(HelpTemplate)!.Instantiate().Get<DebugHelpScreen>()!;
        help.Move(UniqueGameObjects.GetGameHud() == null ? offset : offset - new Vector2(PauseButton, 0));
        return help;
    }

    protected override void OnFrame()
    {
        if (shown != keys.Count) ShowWords();
        for (var i = 0; i < keys.Count; i++)
            if (keys[i].Happens(keys[i].Key)) keys[i].Act();
    }

    private void Add(Key key, string words, Action act, Func<Key, bool> happens) => keys.Add(new TrialKey(key, words, act, happens));

    private void ShowWords()
    {
        shown = keys.Count;
        if (help == null) help = OpenHelp(Offset);
        help.UpdateHelp([.. keys.Select(static key => $"{NameOf(key.Key)}   {key.Words}")]);
    }

    private static string NameOf(Key key) => key switch
    {
        >= Key.Alpha0 and <= Key.Alpha9 => (key - Key.Alpha0).ToString(),
        Key.Mouse0 => "Click",
        Key.Mouse1 => "Right click",
        _ => key.ToString(),
    };
}

/// <summary>A key's action, and the condition for running it.</summary>
public sealed record TrialKey(Key Key, string Words, Action Act, Func<Key, bool> Happens);
