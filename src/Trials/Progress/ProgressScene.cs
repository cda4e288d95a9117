/*
 * Sets up the progress scene and runs its frame: a head row with tabs, buttons and labels, and one
 * area per page below it. Build creates the objects that the pages' windows need and then the
 * canvas with this component. OnStart builds all pages at once, and from then on switching tabs
 * only changes which area is active. Clicks in the head and the Changed event of the pages both
 * end in Refresh, which updates the wallet, the tabs and the page that is shown.
 */
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Storage;
using Quellmarch.Engine.Text;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>
/// The player's whole progress on simple pages: stages can be ended in any way, everything can be changed, and then tried in a battle.
/// </summary>
internal sealed class ProgressScene : Component
{
    public const string Name = "progress";

    private const float Margin = 16, HeadHeight = 76;

    private readonly List<(ProgressPage Page, Button Tab, RectTransform Area)> pages = [];
    private ProgressPage? shown;
    private Label wallet = null!, stored = null!;

    /// <summary>
    /// The component comes last, so that the sprites and shared configuration are in place before
    /// its pages are built.
    /// </summary>
    public static void Build()
    {
        new SceneObject("WorldCamera").Add<Camera>().ClearColor = Color.FromHex(0x2a3350);
        var sprites = new SceneObject("Sprites"); // for the windows that it opens
        foreach (var sheet in (string[])["portraits", "icons", "map", "puppet_brood_worm"]) sprites.Add<SpriteSheetDataBehaviour>().spritesheetListPlist = $"sheets/{sheet}";
        sprites.Add<SpriteResourceManager>();
        var shared = new SceneObject(SharedViewDataScript.SharedViewDataId).Add<SharedViewDataScript>();
        shared.heroesMapConfiguration = Assets.Load<HeroesInMapConfigurationDataAsset>("", "HeroesInMapConfigurationData")!;
        shared.upgradesConfiguration = Assets.Load<UpgradesConfigurationDataAsset>("", "UpgradesConfigurationData")!;
        Widgets.Canvas("Canvas").Object.Add<ProgressScene>();
    }

    protected override void OnStart()
    {
        // The left edge of the next head button, moved on by each one: tabs at 16, 152, 288 and
        // 424, then Battle at 576 after an extra margin.
        var x = Margin;
        var all = new ProgressPage[] { new ScreensPage(), new StagesPage(), new AchievementsPage(), new PlanetSpecialsPage() };
        foreach (var page in all) AddPage(page, ref x);
        x += Margin;
        AddHeadButton("Battle", Tone.Green, ref x, static () => LoadingSceneScript.LoadScene("outpost"));
        AddHeadButton("Clear", Tone.Red, ref x, static () => GameManager.GetInstance().GetSavegames().ClearSavegameProgress());
        wallet = AddHeadLabel(20, -14);
        stored = AddHeadLabel(15, -44);
        shown = pages[0].Page;
        // Must come after the labels and the choice of a page, since it uses both.
        Refresh();
    }

    protected override void OnFrame() => stored.Text = StoredSettings.IsSafe ? "Everything is stored" : "Storing …";

    private void AddPage(ProgressPage page, ref float x)
    {
        // The action only sets the field; the refresh that AddHeadButton adds does the switching.
        var tab = AddHeadButton(page.Title, Tone.Blue, ref x, () => shown = page);
        tab.Disabled.Sprite = Skin.Button(Tone.Gold); // the open page
        var size = new Vector2(Screen.Width - 2 * Margin, Screen.Height - HeadHeight - Margin);
        // The center is 30 below the canvas center, which leaves 76 free at the top for the head
        // and 16 at the bottom.
        var area = Widgets.Box(this, page.Title, 0, (Margin - HeadHeight) / 2, size.X, size.Y);
        page.Build(area);
        page.Changed.Add(Refresh);
        pages.Add((page, tab, area));
    }

    /// <summary>
    /// Refreshes after the action but doesn't save, unlike the buttons that pages add with
    /// ProgressPage.AddButton.
    /// </summary>
    private Button AddHeadButton(string text, Tone tone, ref float x, Action act)
    {
        var button = Widgets.Button(this, text, tone, 0, 0, 130, 48);
        button.Get<RectTransform>()!.Pin(new Vector2(0, 1), new Vector2(x, -Margin), new Vector2(130, 48));
        button.Clicked.Add(() =>
        {
            act();
            Refresh();
        });
        x += 136;
        return button;
    }

    private Label AddHeadLabel(float size, float y)
    {
        var label = Widgets.Label(this, "", size, 0, 0, 0, 0);
        label.Rect.Pin(Vector2.One, new Vector2(-24, y), new Vector2(420, 26));
        label.Style.Align = TextAlign.Right;
        return label;
    }

    /// <summary>
    /// Hidden pages are left as they are. They catch up when they are opened, because that also
    /// leads here.
    /// </summary>
    private void Refresh()
    {
        var currency = GameManager.GetInstance().GetCurrency();
        wallet.Text = $"{currency.GetTechpoints():n0} tech points, {currency.GetCurrencyValue(CurrencyType.Credits):n0} credits";
        foreach (var (page, tab, area) in pages)
        {
            tab.Interactable = page != shown;
            area.Object.SetActive(page == shown);
            if (page == shown) page.Refresh();
        }
    }
}
