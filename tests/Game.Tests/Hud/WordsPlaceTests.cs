using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Hud;

public sealed class WordsPlaceTests : SceneTest
{
    private static readonly Rect usual = new(500, 300, 200, 80), left = new(200, 300, 200, 80);
    private static readonly Rect higher = new(500, 400, 200, 80), atTheEdge = new(900, 300, 200, 80);

    /// <summary>The places are tried in the order of the letters: usual, left, higher, and one that the edge of the screen cuts off.</summary>
    [Theory]
    [InlineData("", "", 'u')]
    [InlineData("u", "", 'l')]
    [InlineData("", "u", 'l')]
    [InlineData("ul", "", 'h')]
    [InlineData("u", "lh", 'l')] // rather over soldiers than over something important
    [InlineData("", "ulh", 'u')]
    [InlineData("ulh", "", '-')]
    public void Words_find_the_first_place_where_they_cover_nothing(string important, string soldiers, char expected)
    {
        var places = new Dictionary<char, Rect> { ['u'] = usual, ['l'] = left, ['h'] = higher, ['e'] = atTheEdge };
        var shifts = places.Values.Select(static place => place.Center - usual.Center).ToArray();
        var found = WordsPlace.FindShift(usual, shifts, new Vector2(1000, 800), [], Behind(important), Behind(soldiers));
        Assert.Equal(expected == '-' ? null : places[expected].Center - usual.Center, found);

        List<Rect> Behind(string letters) => letters.Select(letter => Rect.Around(places[letter].Center, new Vector2(20))).ToList();
    }

    [Theory]
    [InlineData(0.03f, 0.5f, true)]
    [InlineData(0.97f, 0.5f, true)]
    [InlineData(0.5f, 0.9f, true)]
    [InlineData(1.3f, 0.5f, false)] // they go with him
    [InlineData(0.5f, 1.1f, false)]
    public void The_words_of_somebody_at_the_edge_are_not_cut_off(float across, float up, bool isInSight)
    {
        Play("outpost");
        GameLoop.RunSeconds(11);
        var speaker = new SceneObject("Speaker");
        var place = new Vector2(across * Screen.Width, up * Screen.Height);
        speaker.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(place), 0));
        var words = ContextPopupManager.Instance.ShowContextPopup("Thieves! They are after the water!", inWorld: true, speaker, new(0, 130), ignoreTimeScale: false)!;
        GameLoop.RunSeconds(1);
        var area = HudPanels.GetScreenArea(RectTransform.Of(words.dataSquare.Object));
        Assert.Equal(isInSight, area.X >= 0 && area.Right <= Screen.Width && area.Top <= Screen.Height);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_click_on_words_removes_them_and_ends_no_selection(bool isInstruction)
    {
        Play("outpost");
        GameLoop.RunSeconds(11);
        var hero = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!;
        InputFeed.Tap(Key.Space);
        GameLoop.RunSeconds(1);
        var speaker = new SceneObject("Speaker");
        var place = new Vector2(Screen.Width / 2, Screen.Height * 0.65f); // beside everybody
        speaker.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(place), 0));
        var words = ContextPopupManager.Instance.ShowContextPopup("Thieves!", inWorld: true, speaker, default, ignoreTimeScale: false)!;
        words.IsInstruction = isInstruction;
        GameLoop.RunSeconds(0.5);
        InputFeed.MovePointer(HudPanels.GetScreenArea(RectTransform.Of(words.dataSquare.Object)).Center);
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(3);
        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(3);
        Assert.Equal((isInstruction, !isInstruction), (words.IsShowing, hero.isSelected));
    }

    [Fact]
    public void They_only_move_for_a_danger_and_stay_where_they_are_when_it_is_over()
    {
        Play("outpost");
        GameLoop.RunSeconds(11); // the stage's own banner
        var speaker = new SceneObject("Speaker");
        var camera = UniqueGameObjects.GetWorldCamera()!;
        speaker.Transform.Place(new Vector3(camera.ScreenToWorld(new Vector2(Screen.Width / 2, Screen.Height / 2)), 0));
        var words = ContextPopupManager.Instance.ShowContextPopup("Nobody moves", inWorld: true, speaker, new Vector2(0, 130), ignoreTimeScale: false)!;
        GameLoop.RunSeconds(1);
        var before = FindWay();

        var warning = Assets.LoadTemplate("effects/projectile_warning")!.Instantiate().Get<ProjectileWarningDecal>()!;
        var place = camera.ScreenToWorld(FindArea().Center);
        warning.ShowWarning(place.X, place.Y);
        GameLoop.RunSeconds(1);
        Assert.False(FindArea().Contains(camera.WorldToScreen(place)));
        var after = FindWay();
        Assert.True(Vector2.Distance(before, after) > 20);

        warning.HideWarning();
        GameLoop.RunSeconds(1);
        Assert.True(Vector2.Distance(after, FindWay()) < 2);
        Assert.Empty(complaints);

        Rect FindArea() => HudPanels.GetScreenArea(RectTransform.Of(words.dataSquare.Object));
        Vector2 FindWay() => FindArea().Center - camera.WorldToScreen(speaker.Transform.Shown.ToVector2());
    }
}
