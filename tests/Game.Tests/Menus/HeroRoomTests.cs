using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Game.Tests.Windows;
using static Quellmarch.Game.Tests.Menus.Hands;

namespace Quellmarch.Game.Tests.Menus;

/// <summary>The hero room, opened from the map and used with the mouse.</summary>
public sealed class HeroRoomTests : SceneTest
{
    private const string Content = "heroes/Room/Content/", Learn = Content + "Skills/skill/Learn", Select = Content + "Stage/Select";

    private static GameManager Game => GameManager.GetInstance();

    private static HeroRoomBaseScript Room => SceneObject.FindFirst<HeroRoomBaseScript>()!;

    private static string Name => Room.GetInChildren<HeroRoomHeroDataGroupScriptImp>()!.heroNameText.GetText().Text;

    [Fact]
    public void A_hero_is_chosen_and_trained_with_a_few_clicks_and_all_is_stored()
    {
        PlayMap(won: 3);
        Click("hud/Bottom/Heroes");
        ClickFace("hero_mecha");
        Assert.Equal(("Mecha", "hero_marine"), (Name, Game.GetHeroesManager().GetSelectedHeroKey()));
        Click(Select);
        Assert.Equal("hero_mecha", Game.GetCurrentSavegame().GetSelectedHero());
        var points = Game.GetHeroesManager().GetHeroRoomData("hero_mecha").skillpoints;
        Click(Learn);
        var mecha = Game.GetHeroesManager().GetHeroRoomData("hero_mecha");
        Assert.Equal((points - 1, 1), (mecha.skillpoints, mecha.skillLevels[0]));
        Assert.Equal(("hero_mecha", 1), (Stored.GetSelectedHero(), Stored.GetHeroData("hero_mecha")!.skillsLevel[0]));
        var skill = SceneObject.FindFirst<HeroRoomSkillGroupScriptImp>()!;
        skill.ShowBarScaleEffect();
        GameLoop.Run(2);
        Assert.InRange(skill.barContainerTransform.Transform.Child(0).LocalScale.Y, 1, 1.4f); // it pops up

        ClickFace("hero_spaceship"); // joins much later
        Click(Select);
        Assert.Equal((true, "Spaceship", "hero_mecha"), (Room.IsOpen(), Name, Game.GetCurrentSavegame().GetSelectedHero()));
        ClickFace("hero_mecha");
        Click(Select); // confirms the choice
        Assert.False(Room.IsOpen());
        Assert.Equal("portrait_hero_mecha_round", SceneObject.FindFirst<HeroRoomButtonScript>()!.portrait.sprite);

        Game.GetCurrentSavegame().SetSelectedHero("hero_gunslinger"); // as another savegame would
        Click("hud/Bottom/Heroes");
        Assert.Equal(("Gunslinger", "hero_gunslinger"), (Name, Room.GetHighlightedHeroKey()));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Heroes_who_have_joined_since_the_last_visit_are_marked(bool startsOver)
    {
        PlayMap(won: 8);
        if (startsOver)
        {
            Game.GetHeroesManager().CheckUnlockedHeroes();
            Game.GetSavegames().ClearSavegameProgress(); // he keeps them
            Game.GetCurrentSavegame().SetBooleanSetting("Heroroom.Tutorial", true);
            Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
            GameLoop.RunSeconds(3);
        }
        Click("hud/Bottom/Heroes");
        var joined = Game.GetHeroesManager().GetHeroes().Select(Game.GetHeroesManager().GetHeroRoomData)
            .Where(static hero => hero.unlockedAtStage is > 0 and <= 9).Select(static hero => hero.key).ToList();
        Assert.NotEmpty(joined);
        Assert.Equivalent(joined, FindMarked());
        Room.Close();
        GameLoop.RunSeconds(1);
        Click("hud/Bottom/Heroes");
        Assert.True(Room.IsOpen());
        Assert.Empty(FindMarked());

        static List<string> FindMarked()
        {
            var faces = new List<HeroRoomHeroButtonScript>();
            SceneObject.FindAll(faces);
            return faces.FindAll(static face => face.newBadge.ActiveSelf).ConvertAll(static face => face.HeroKey);
        }
    }

    /// <summary>Some players click on before they have noticed the lesson.</summary>
    [Fact]
    public void The_click_that_closes_the_lesson_of_the_first_visit_also_chooses_a_hero()
    {
        PlayMap(won: 3, knowsRoom: false);
        Click("hud/Bottom/Heroes", 1.5);
        ClickAt(PlaceOf(SceneObject.FindFirst<MessageTooltipScript>()!.okButton!), 0.3);
        Assert.True(Room.tutorialView.IsOpen());
        ClickFace("hero_mecha");
        Assert.Equal((false, "Mecha"), (Room.tutorialView.IsOpen(), Name));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_double_click_on_the_message_of_the_first_visit_leaves_the_lesson_open()
    {
        PlayMap(won: 3, knowsRoom: false);
        Click("hud/Bottom/Heroes", 1.5);
        var ok = PlaceOf(SceneObject.FindFirst<MessageTooltipScript>()!.okButton!);
        ClickAt(ok, 0.15);
        ClickAt(ok);
        Assert.True(Room.tutorialView.IsOpen());
        ClickAt(ok);
        Assert.False(Room.tutorialView.IsOpen());
    }

    [Fact]
    public void The_hero_who_was_clicked_last_speaks_alone()
    {
        PlayMap(won: 3);
        Click("hud/Bottom/Heroes");
        foreach (var (act, spoken) in new (Action, string)[]
        {
            (static () => ClickFace("hero_mecha", 0.1f), "hero_mecha_HighlightedSound"),
            (static () => ClickFace("hero_gunslinger", 0.1f), "hero_gunslinger_HighlightedSound"),
            (static () => ClickAt(PlaceOf(Select), 0.1f), "hero_gunslinger_SelectedSound"),
        })
        {
            act();
            Assert.Equal([spoken], SoundMixer.Playing.Where(static voice => voice.IsPlaying).Select(static voice => voice.Group?.Name ?? "")
                .Where(static name => name.StartsWith("hero_", StringComparison.Ordinal)));
        }
    }

    [Fact]
    public void Points_come_back_only_when_the_question_is_answered_with_yes()
    {
        PlayMap(won: 2);
        var hero = Game.GetHeroesManager().GetHeroData("hero_marine");
        Click("hud/Bottom/Heroes");
        Click(Learn);
        foreach (var (answer, level) in new[] { ("Right", 1), ("Close", 1), ("Left", 0) })
        {
            Click(Content + "Reset");
            Click("confirm_dialog/Panel/" + answer);
            Assert.Equal((level, true), (hero.skillsLevel[0], Room.IsOpen()));
        }

        Assert.False(Room.resetSkillpointsButton.Interactable);
        Tap(Key.Escape);
        Assert.False(Room.IsOpen());
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_lesson_is_given_once_and_leaves_nobody_stuck()
    {
        PlayMap(won: 2, knowsRoom: false);
        Click("hud/Bottom/Heroes");
        ClickFace("hero_mecha"); // the message covers him, and disappears
        Assert.Equal("hero_marine", Room.GetHighlightedHeroKey());
        Assert.True(Room.tutorialView.IsOpen());
        Tap(Key.Escape); // the lesson
        Assert.Equal((false, true, true), (Room.tutorialView.IsOpen(), Room.IsOpen(), Room.IsInputEnabled()));
        Tap(Key.Escape);
        Assert.False(Room.IsOpen());
        Click("hud/Bottom/Heroes");
        Assert.Equal((false, true), (Room.tutorialView.IsOpen(), Room.IsInputEnabled()));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_first_visit_has_its_lesson_even_if_every_skill_point_is_spent()
    {
        PlayMap(won: 2, knowsRoom: false);
        var heroes = Game.GetHeroesManager();
        while (heroes.CanLevelUpSkill("hero_marine", 0)) heroes.LevelUpSkill("hero_marine", 0);
        Click("hud/Bottom/Heroes", 1.5);
        Assert.NotNull(SceneObject.FindFirst<MessageTooltipScript>());
    }

    [Fact]
    public void A_tooltip_opens_for_a_pointer_that_rests_and_stays_for_a_click()
    {
        PlayMap(won: 2);
        Click("hud/Bottom/Heroes");
        var tooltip = SceneObject.FindFirst<HeroRoomSkillGroupScriptImp>()!.tooltip;
        var icon = PlaceOf(Content + "Skills/skill/Power/Button");
        InputFeed.MovePointer(icon);
        GameLoop.RunSeconds(0.6);
        Assert.True(tooltip.ActiveSelf);
        InputFeed.Click(icon);
        for (var frame = 0; frame < 20; frame++)
        {
            GameLoop.Run(1);
            Assert.True(tooltip.ActiveSelf);
        }
        InputFeed.Click(PlaceOf(Content + "Skills/skill/Learn"));
        GameLoop.RunSeconds(0.2);
        Assert.False(tooltip.ActiveSelf);
        GameLoop.RunSeconds(0.4);
        Assert.True(tooltip.ActiveSelf); // the pointer is still there

        InputFeed.MovePointer(new Vector2(20, 20));
        GameLoop.RunSeconds(0.4);
        Assert.False(tooltip.ActiveSelf);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("en_US")]
    [InlineData("de")]
    public void Every_heros_texts_fit_in_every_window(string language)
    {
        PlayMap(won: 2);
        Localization.SwitchLanguage(language);
        Room.Open();
        GameLoop.RunSeconds(0.5);
        var faults = new List<string>();
        foreach (var (width, height) in WindowLayout.Shapes)
        {
            Screen.Resize(width, height);
            foreach (var hero in Game.GetHeroesManager().GetHeroes())
            {
                Room.ShowHero(hero);
                var skills = new List<HeroRoomSkillGroupScriptImp>();
                SceneObject.FindAll(skills);
                GameLoop.RunSeconds(0.2); // the last tooltip disappears
                faults.AddRange(WindowLayout.FindFaults(Room.Object).Select(fault => $"{hero}, {width} x {height}: {fault}"));
                foreach (var skill in skills)
                {
                    skill.ShowTooltip();
                    GameLoop.RunSeconds(0.2);
                    var panel = skill.tooltip.Child("Panel")!.Get<RectTransform>()!;
                    var on = panel.Area.Moved(panel.Transform.Matrix);
                    if (on.Y < 0 || on.Top > Screen.Height) faults.Add($"{hero}, {width} x {height}: the tooltip of skill {skill.SkillIndex} is cut off");
                }
            }
        }

        Assert.Equal("", string.Join('\n', faults));
        Assert.Empty(complaints);
    }

    private void PlayMap(int won, bool knowsRoom = true)
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        Victories.Win(won);
        if (knowsRoom) Game.GetCurrentSavegame().SetBooleanSetting("Heroroom.Tutorial", true);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(2);
    }

    private static void ClickFace(string hero, float seconds = 0.7f)
    {
        var faces = new List<HeroRoomHeroButtonScript>();
        SceneObject.FindAll(faces);
        ClickAt(PlaceOf(faces.First(face => face.IsHeroButton(hero)).image), seconds);
    }
}
