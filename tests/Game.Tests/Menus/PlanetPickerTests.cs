using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Workshop.Listening;
using Quellmarch.Workshop.Sounds.Synthesis;
using static Quellmarch.Game.Tests.Menus.Hands;

namespace Quellmarch.Game.Tests.Menus;

/// <summary>Flies from planet to planet with the mouse.</summary>
public sealed class PlanetPickerTests : SceneTest
{
    private static Savegame Savegame => GameManager.GetInstance().GetCurrentSavegame();

    private static PlanetSelectionViewScript Picker => SceneObject.FindFirst<PlanetSelectionViewScript>()!;

    private static PlanetSelectionSliderViewScript Slider => Picker.sliderView;

    private static PlanetSelection Planets => SceneObject.FindFirst<PlanetSelection>()!;

    private static bool IsMapFree => LevelSelectionSceneScript.GetInstance()!.NoWindowOpen;

    private readonly ISoundOutput silence = SoundMixer.Output;

    public override void Dispose()
    {
        base.Dispose();
        SoundMixer.Output = silence;
    }

    [Fact]
    public void After_eight_victories_Tessera_unlocks_tells_its_comic_once_and_waits_with_its_first_marker()
    {
        var heard = new MixRecorder(tapes: 1);
        SoundMixer.Output = heard;
        OpenPicker(won: 8);
        ClickPlanet(Planet.Peripheral);
        GameLoop.RunSeconds(3.5);
        Assert.Equal((false, false), (Savegame.GetBooleanSetting("PlanetLocked.Peripheral", true), Slider.SelectedPlanetButton!.PlanetInfo.locked));

        ClickPlanet(Planet.Peripheral);
        ClickPlanet(Planet.Peripheral); // a double click flies once
        GameLoop.RunSeconds(1);
        Assert.NotNull(SceneObject.FindFirst<ComicControllerImpl>());
        Tap(Key.Escape); // closes the comic, not the window
        GameLoop.RunSeconds(2);
        Assert.Equal(Planet.Fellwright, Planets.SelectedPlanet);
        Tap(Key.Escape);
        GameLoop.RunSeconds(5);
        Assert.Equal((Planet.Peripheral, Planet.Peripheral, true, true),
            (Planets.SelectedPlanet, Savegame.GetSelectedPlanet(), Savegame.IsComicShown("TesseraComic"), IsMapFree));
        Assert.InRange(heard.Tapes[0].TakeLast(Samples.Rate).Max(), 0.02f, 1); // the comic ended in silence, and the map's music is back
        var markers = new List<StageIndicatorScript>();
        SceneObject.FindAll(markers);
        Assert.Equal("stages_campaign_09", Assert.Single(markers, static marker => marker.canvasGroup.Alpha == 1).StageId);

        Savegame.SetSelectedDifficulty(GameDifficulty.Normal);
        var place = markers.Find(static marker => marker.StageId == "stages_campaign_09")!.Transform.Position;
        ClickAt(SceneObject.FindFirst<Camera>()!.WorldToScreen(new Vector2(place.X, place.Y)));
        GameLoop.RunSeconds(1);
        Assert.True(SceneObject.FindFirst<BriefingViewScript>()!.IsOpen());
        Tap(Key.Escape);
        GameLoop.RunSeconds(1.5);

        foreach (var planet in (Planet[])[Planet.Fellwright, Planet.Peripheral]) // there and back, without a comic
        {
            Open();
            ClickPlanet(planet);
            GameLoop.RunSeconds(0.6);
            Click(Slider.planetInfoView.goButton); // the planet is still moving
            GameLoop.RunSeconds(3);
            Assert.Equal((planet, true), (Planets.SelectedPlanet, IsMapFree));
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void Escape_first_leads_back_to_the_own_planet_and_then_to_the_map_as_it_was()
    {
        OpenPicker(won: 3);
        var camera = SceneObject.FindFirst<Camera>()!;
        Assert.InRange(camera.Extents.Height, 2100, 2200);
        ClickPlanet(Planet.Peripheral);
        GameLoop.RunSeconds(0.3);
        Tap(Key.Escape); // input is ignored during the flight
        GameLoop.RunSeconds(1.5);
        Assert.Equal((Planet.Peripheral, true), (Slider.SelectedPlanetButton!.PlanetInfo.planet, Slider.SelectedPlanetButton.PlanetInfo.locked));
        ClickPlanet(Planet.Peripheral); // it is locked
        Tap(Key.Escape);
        GameLoop.RunSeconds(1.5);
        Assert.Equal((Planet.Fellwright, true), (Slider.SelectedPlanetButton.PlanetInfo.planet, Picker.IsOpen()));
        Tap(Key.Escape);
        Tap(Key.Escape);
        GameLoop.RunSeconds(2);
        Assert.Equal((true, 768f, LoadingSceneScript.MAP_SCENE_NAME), (IsMapFree, camera.Extents.Height, Scenes.ActiveName));
        Assert.Equal(Vector3.Zero, Planets.Instance!.Transform.Position);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(3440, 1440)]
    [InlineData(3840, 1080)]
    public void On_a_very_wide_screen_the_planet_hides_the_map_too_and_stays_where_the_window_shows_it(int width, int height)
    {
        OpenPicker(won: 3, width, height);
        var globe = SceneObject.FindFirst<PlanetFromSpace>()!.globe;
        Assert.Equal(1, globe.Alpha);
        Tap(Key.Escape); // the way back begins
        Assert.Equal(Screen.Width / 2, SceneObject.FindFirst<Camera>()!.WorldToScreen(globe.Transform.Position.ToVector2()).X, 5f);
    }

    [Theory]
    [InlineData(0.3, true)] // on its way to the center
    [InlineData(1.5, false)] // while the lock opens
    public void A_lock_still_opens_after_the_window_was_closed_early(double after, bool isLocked)
    {
        OpenPicker(won: 8);
        ClickPlanet(Planet.Peripheral);
        GameLoop.RunSeconds(after);
        Click(Picker.closeButton);
        GameLoop.RunSeconds(3);
        Assert.Equal((isLocked, true, 0f), (Savegame.GetBooleanSetting("PlanetLocked.Peripheral", true), IsMapFree, Slider.planetInfoView.Get<CanvasGroup>()!.Alpha));
        Open();
        ClickPlanet(Planet.Peripheral);
        GameLoop.RunSeconds(3.5);
        Assert.Equal((Planet.Peripheral, false, true),
            (Slider.SelectedPlanetButton!.PlanetInfo.planet, Slider.SelectedPlanetButton.PlanetInfo.locked, Slider.ClickOnPlanetsEnabled));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Missions_that_arent_there_yet_have_places_but_no_markers()
    {
        OpenPicker(won: 14);
        Assert.Equal(8, CountMissions());
        GameManager.GetInstance().GetStagesManager().GetStageDefinition("stages_minigame_04").hidden = true;
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(2);
        Assert.Equal(7, CountMissions());

        static int CountMissions()
        {
            var markers = new List<StageSelectionButtonScript>();
            SceneObject.FindAll(markers);
            return markers.Count(static marker => GameManager.GetInstance().GetStagesManager().GetStageDefinition(marker.stageId).specialMission);
        }
    }

    [Fact]
    public void A_planet_that_cant_be_had_leads_back_to_the_one_before()
    {
        OpenPicker(won: 14);
        Savegame.MarkComicShown("BorealisComic");
        Assets.LoadTemplate("maps/RaadsPlanet")!.Get<PlanetInstance>()!.Destroy(); // its file is damaged
        ClickPlanet(Planet.Peripheral);
        GameLoop.RunSeconds(3.5);
        ClickPlanet(Planet.Raads);
        GameLoop.RunSeconds(3.5);
        ClickPlanet(Planet.Raads);
        GameLoop.RunSeconds(5);
        Assert.Equal((Planet.Fellwright, Planet.Fellwright, true), (Planets.SelectedPlanet, Savegame.GetSelectedPlanet(), Planets.Instance != null));
        Assert.True(SceneObject.FindFirst<MessageTooltipScript>()!.IsOpen);
        Tap(Key.Escape);
        GameLoop.RunSeconds(1);
        Open();
        Assert.True(Picker.IsOpen());
        Assert.NotEmpty(complaints); // about the missing planet
    }

    [Theory]
    [InlineData(0, 60, Planet.Fellwright)] // nothing comes before the first
    [InlineData(0, -15, Planet.Fellwright)]
    [InlineData(0, -25, Planet.Peripheral)] // a flick moves on, however short it is
    [InlineData(0, -760, Planet.Raads)]
    [InlineData(1, 25, Planet.Fellwright)]
    [InlineData(2, -60, Planet.Raads)]
    public void A_drag_ends_at_a_planet(int from, float by, Planet to)
    {
        OpenPicker(won: 3);
        Slider.HighlightPlanet((Planet)from, showPlanetInfo: true, animate: false);
        GameLoop.RunSeconds(0.8);
        var start = new Vector2((Screen.Width - by) / 2, 450);
        InputFeed.MovePointer(start);
        InputFeed.Press(Key.Mouse0);
        for (var i = 1; i <= 10; i++)
        {
            InputFeed.MovePointer(start + new Vector2(by * i / 10, 0));
            GameLoop.Run(1);
        }
        InputFeed.Release(Key.Mouse0);
        GameLoop.RunSeconds(2);
        Assert.Equal((to, true), (Slider.SelectedPlanetButton!.PlanetInfo.planet, Slider.ClickOnPlanetsEnabled));
        Assert.Equal(Screen.Width / 2, Slider.SelectedPlanetButton.Transform.Position.X, 0.5f);
        Assert.Equal(1, Slider.SelectedPlanetButton.Transform.LocalScale.X, 0.001f);
    }

    [Fact]
    public void The_panel_tells_of_the_planet_asked_for_last_and_stays_away_once_closed()
    {
        OpenPicker(won: 3);
        var (panel, stages) = (Slider.planetInfoView, GameManager.GetInstance().GetStagesManager());
        foreach (var planet in (Planet[])[Planet.Peripheral, Planet.Fellwright, Planet.Raads])
        {
            panel.ShowInfo(stages.GetPlanetInfo(planet));
            GameLoop.RunSeconds(0.2);
        }
        GameLoop.RunSeconds(1.5);
        Assert.Equal(("Borealis", "?/?", "?"), (TextOf(panel.nameText), TextOf(panel.stagesNumText), TextOf(panel.percentageText)));
        panel.ShowInfo(stages.GetPlanetInfo(Planet.Fellwright));
        panel.Hide(animate: true);
        GameLoop.RunSeconds(1.5);
        Assert.Equal(0, panel.Get<CanvasGroup>()!.Alpha);
    }

    [Theory]
    [InlineData(4f / 3, 1268, 167)]
    [InlineData(16f / 9, 950, 166)]
    [InlineData(21f / 9, 873, 164.75f)]
    [InlineData(2.5f, 832, 164.4f)]
    public void The_way_to_the_planets_depends_on_the_shape_of_the_window(float aspect, float zoom, float up)
    {
        Assert.Equal(zoom, PlanetFarView.GetZoom(aspect), 0.5f);
        Assert.Equal(up, PlanetFarView.GetPosition(aspect).Y, 0.1f);
    }

    private static string TextOf(Quellmarch.Foundation.LocalizedUITextScript text) => text.GetText().Text;

    private void OpenPicker(int won, int width = 1280, int height = 800)
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        Screen.Resize(width, height);
        Victories.Win(won);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(2);
        Open();
    }

    private static void Open()
    {
        ClickAt(new Vector2(100, Screen.Height - 46));
        GameLoop.RunSeconds(2.5);
    }

    private static void ClickPlanet(Planet planet)
    {
        var items = new List<PlanetSelectionItemView>();
        SceneObject.FindAll(items);
        Click(items.Find(item => item.PlanetInfo.planet == planet)!);
    }

    private static void Click(Component shown) => ClickAt(PlaceOf(shown), 0.05);

    private static void Tap(Key key)
    {
        InputFeed.Tap(key);
        GameLoop.Run(2);
    }
}
