using System.IO;
using Quellmarch.Engine.Drawing;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>
/// Plays like a small child: clicks, drags, scrolls and presses keys, all over the game and without a plan. When it has been in one scene
/// for a while, it wants to leave, and only uses buttons and Escape until it succeeds. The same seed does the same things.
/// </summary>
public sealed class Toddler(int seed, TextWriter notes)
{
    private const double Patience = 240, LongestSearch = 240; // seconds in a scene, and then for the way out
    private const int Riches = 100_000;

    private static readonly Key[] keys =
    [
        .. Enumerable.Range((int)Key.A, 26).Concat(Enumerable.Range((int)Key.Alpha0, 10)).Select(static key => (Key)key),
        Key.Space, Key.Tab, Key.Return, Key.Backspace, Key.F5, Key.F6, Key.UpArrow, Key.DownArrow, Key.LeftArrow, Key.RightArrow,
    ];

    private static readonly Vector2[] windows = [new(1280, 800), new(1024, 768), new(640, 400), new(1200, 500), new(700, 800)];

    private readonly Random mind = new(seed);
    private readonly Dictionary<string, int> played = []; // how often with which toy
    private string scene = "";
    private double arrival;

    /// <summary>True when neither Escape nor a button leads out of the scene.</summary>
    public bool IsTrapped => Time.RealTime - arrival > Patience + LongestSearch;

    private bool WantsToLeave => Time.RealTime - arrival > Patience;

    /// <summary>Opens all stages and gives the player everything that can be earned.</summary>
    public static void GiveEverything()
    {
        DebugStaticGeneralUtils.UnlockAllUpgradesForDebug(DebugStaticGeneralUtils.AllStages);
        DebugStaticGeneralUtils.UnlockAllHeroes();
        var currency = GameManager.GetInstance().GetCurrency();
        currency.AddTechpoints(Riches, gained: true);
        currency.AddCredits(Riches);
        GameManager.SaveProgress();
    }

    /// <summary>Does one thing, and returns after how many seconds it wants to do the next.</summary>
    /// <param name="resize">Changes the size of the window.</param>
    public double Act(Action<Vector2> resize)
    {
        if (Scenes.ActiveName != scene) (scene, arrival) = (Scenes.ActiveName, Time.RealTime);
        var choice = mind.Next(100);
        if (choice < 5) Press(Key.Escape);
        else if (choice < 50 || WantsToLeave) Play(Toy.FindInInterface(), Key.Mouse0);
        else if (choice < 65) Play(Toy.FindInBattle(), mind.Next(4) == 0 ? Key.Mouse1 : Key.Mouse0);
        else if (choice < 72) Click("ground", Anywhere(), Key.Mouse0);
        else if (choice < 80) Click("ground", Anywhere(), Key.Mouse1);
        else if (choice < 86) Drag();
        else if (choice < 89) Scroll();
        else if (choice < 98) Press(keys[mind.Next(keys.Length)]);
        else if (choice < 99) ChangeWindow(resize);
        else LookAway();
        return 0.05 + mind.NextDouble() * 0.6;
    }

    public void Note(string what) => notes.WriteLine(FormattableString.Invariant($"{Time.RealTime,9:0.00} {Scenes.ActiveName}: {what}"));

    private Vector2 Anywhere() => new(mind.NextSingle() * Screen.Width, mind.NextSingle() * Screen.Height);

    /// <summary>Of three kinds of toys, the one it knows least. The rows of a list are all of one kind.</summary>
    private void Play(List<Toy> toys, Key button)
    {
        if (toys.Count == 0) return;
        var kinds = toys.GroupBy(static toy => toy.Name).Select(static kind => kind.ToList()).ToList();
        var kind = Enumerable.Range(0, 3).Select(_ => kinds[mind.Next(kinds.Count)]).MinBy(kind => played.GetValueOrDefault(kind[0].Name))!;
        var toy = kind[mind.Next(kind.Count)];
        played[toy.Name] = played.GetValueOrDefault(toy.Name) + 1;
        Click(toy.Name, toy.Place, button);
    }

    private void Click(string what, Vector2 place, Key button)
    {
        Note($"{button} on {what} at {place:0}");
        InputFeed.Click(place, button);
        if (mind.Next(8) == 0) InputFeed.Tap(button); // a double click
    }

    private void Press(Key key)
    {
        var (seconds, control) = (mind.Next(5) == 0 ? 1 : 0.05, mind.Next(8) == 0 ? Key.LeftControl : mind.Next(8) == 0 ? Key.LeftShift : Key.None);
        Note($"{control} {key} for {seconds} s");
        InputFeed.Press(control);
        InputFeed.Press(key);
        if (key is >= Key.A and <= Key.Z) InputFeed.Type(key.ToString());
        InputScript.At(Time.RealTime + seconds, () =>
        {
            InputFeed.Release(key);
            InputFeed.Release(control);
        });
    }

    private void Drag()
    {
        var (from, to, button) = (Anywhere(), Anywhere(), Key.Mouse0 + mind.Next(3));
        Note($"{button} drags from {from:0} to {to:0}");
        const int steps = 6;
        const double pause = 0.03;
        InputFeed.MovePointer(from);
        InputFeed.Press(button);
        for (var i = 1; i <= steps; i++)
        {
            var place = Vector2.Lerp(from, to, i / (float)steps);
            InputScript.At(Time.RealTime + i * pause, () => InputFeed.MovePointer(place));
        }
        InputScript.At(Time.RealTime + (steps + 1) * pause, () => InputFeed.Release(button));
    }

    private void Scroll()
    {
        var notches = mind.Next(-5, 6);
        Note($"wheel {notches}");
        InputFeed.MovePointer(Anywhere());
        InputFeed.TurnWheel(notches);
    }

    private void ChangeWindow(Action<Vector2> resize)
    {
        if (mind.Next(3) == 0) Screen.FullScreen = !Screen.FullScreen;
        else if (!Screen.FullScreen) resize(windows[mind.Next(windows.Length)]);
        Note(Screen.FullScreen ? "full screen" : "window changes");
    }

    /// <summary>As if the window were minimized for a moment.</summary>
    private void LookAway()
    {
        Note("minimized and back");
        GameLoop.Pause(true);
        GameLoop.Pause(false);
    }
}
