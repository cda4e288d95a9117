using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>
/// A list of all trials, sorted by family. Each one shows a single part of the game on a small stage. A click opens a trial, and Escape
/// returns here.
/// </summary>
internal sealed class TrialsMenu : Component
{
    public const string Name = "trials";

    private const string Folder = "trials/";
    private const float Margin = 24, FamilyWidth = 200, TrialWidth = 230, Height = 38, Gap = 6;

    private static string open = ""; // the family that was last open

    private readonly Dictionary<string, RectTransform> pages = [];
    private readonly Dictionary<string, Button> tabs = [];

    /// <summary>True if the scene is a trial. It can be given by its path or only by the last part.</summary>
    public static bool Has(string scene) => Find(scene) != null;

    /// <summary>Returns the scene's full path.</summary>
    public static string? Find(string scene) => All().FirstOrDefault(trial => trial == scene || trial.EndsWith('/' + scene));

    public static void Build()
    {
        new SceneObject("WorldCamera").Add<Camera>().ClearColor = Color.FromHex(0x2a3350);
        Widgets.Canvas("Canvas").Object.Add<TrialsMenu>();
    }

    protected override void OnStart()
    {
        Object.Add<EscapeTaker>().Taken.Add(GameLoop.RequestQuit);
        var families = All().GroupBy(static trial => trial.Split('/')[1]).ToList();
        for (var i = 0; i < families.Count; i++)
        {
            var family = families[i].Key;
            tabs[family] = AddButton(this, $"{Words(family)} ({families[i].Count()})", Tone.Blue, 0, i, FamilyWidth, () => Show(family));
            pages[family] = AddPage([.. families[i]]);
        }
        if (families.Count > 0) Show(pages.ContainsKey(open) ? open : families[0].Key);
    }

    private static IEnumerable<string> All() => Scenes.Names.Where(static scene => scene.StartsWith(Folder, StringComparison.Ordinal));

    private static string Words(string name) => char.ToUpperInvariant(name[0]) + name[1..].Replace('_', ' ');

    private static Button AddButton(Component parent, string text, Tone tone, float x, int row, float width, Action press)
    {
        var button = Widgets.Button(parent, text, tone, 0, 0, width, Height);
        var place = new Vector2(Margin + x, -Margin - row * (Height + Gap));
        button.Get<RectTransform>()!.Pin(new Vector2(0, 1), place, new Vector2(width, Height));
        button.Clicked.Add(press);
        return button;
    }

    private RectTransform AddPage(List<string> trials)
    {
        var page = Widgets.Box(this, "Page", 0, 0, 0, 0);
        page.Stretch(0, 0, 0, 0);
        var rows = Math.Max(1, (int)((Screen.Height - 2 * Margin) / (Height + Gap)));
        for (var i = 0; i < trials.Count; i++)
        {
            var trial = trials[i];
            var text = Words(trial[(trial.LastIndexOf('/') + 1)..]);
            AddButton(page, text, Tone.Grey, FamilyWidth + Margin + i / rows * (TrialWidth + Gap), i % rows, TrialWidth,
                () => LoadingSceneScript.LoadSceneWithSimpleTransition(trial));
        }
        return page;
    }

    private void Show(string family)
    {
        open = family;
        foreach (var (name, page) in pages) page.Object.SetActive(name == family);
        foreach (var (name, tab) in tabs) tab.Interactable = name != family;
    }
}
