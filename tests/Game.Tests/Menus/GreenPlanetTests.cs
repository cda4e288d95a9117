using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Menus;

public sealed class GreenPlanetTests : SceneTest
{
    [Theory]
    [InlineData(20, false, "map_place_21", "planet_raads", "PLANET_RAADS_DESCRIPTION")]
    [InlineData(21, true, "map_place_21_green", "planet_raads_green", "PLANET_RAADS_GREEN")]
    public void The_ice_planet_is_green_from_near_and_far_after_the_last_victory(int won, bool isGreen, string portal, string globe, string text)
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        Victories.Win(won);
        var savegame = GameManager.GetInstance().GetCurrentSavegame();
        savegame.SetBooleanSetting(SavegameConstants.PlanetLocked + Planet.Raads, false);
        savegame.SetSelectedPlanet(Planet.Raads);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(5);

        var planet = SceneObject.FindFirst<PlanetInstance>()!.Object;
        Assert.Equal((isGreen, !isGreen, portal), (planet.Child("Spring")!.ActiveSelf, planet.Child("Light")!.ActiveSelf, PictureOf("Portal")));
        Assert.Equal(globe, planet.Child("From space")!.Child("Globe")!.Get<NamedSpriteComponent>()!.spriteName);

        SceneObject.FindFirst<HudViewScript>()!.planetSelectionButton.Clicked.Raise();
        GameLoop.RunSeconds(3);
        var shown = SceneObject.FindFirst<PlanetSelectionSliderViewScript>()!.SelectedPlanetButton!;
        Assert.Equal((text, globe), (shown.PlanetInfo.infoLocalizationKey, shown.planetImage.sprite));
        Assert.Empty(complaints);

        string PictureOf(string name) => planet.Child(name)!.Get<NamedSpriteComponent>()!.spriteName;
    }
}
