using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Scripting;

/// <summary>Gives the player a hero, with a panel.</summary>
public static class HeroLogic
{
    // Stages and films look for them by these names.
    private const string HeroSquadName = "ArmyHeroSquad", HeroName = "Hero";

    extension(GenericLogic)
    {
        /// <summary>Creates the hero with this key, such as "hero_marine". Null if there is no player to lead him.</summary>
        public static HeroSquadBehaviour? SpawnSquadHero(Vector2 position, string heroKey)
        {
            var look = Utils.GetHeroConfiguration(heroKey);
            if (look?.heroTemplate == null && heroKey != HeroesConstants.HeroMarineKey)
            {
                Log.Warning($"{heroKey} can't fight yet, so the marine goes in his place");
                return SpawnSquadHero(position, HeroesConstants.HeroMarineKey);
            }
            var squad = SpawnSquadHero(position, look!.heroTemplate!);
            if (squad == null) return null;
            squad.Object.Name = HeroSquadName;
            squad.GetHeroUnit()!.Name = HeroName;
            if (UniqueGameObjects.GetMainHeroPortrait() is { } portrait) Bind(portrait, squad, look);
            return squad;
        }

        public static HeroSquadBehaviour? SpawnSquadHero(Vector2 position, Template heroUnitTemplate) =>
            GenericLogic.MainPlayer is { Exists: true } player ? player.SpawnMainHeroSquad(position, heroUnitTemplate) : null;

        public static HeroPortrait? CreateSecondaryHeroPortrait(HeroSquadBehaviour heroSquad, string heroConfigurationKey, bool show) =>
            Utils.GetHeroConfiguration(heroConfigurationKey) is { } look ? CreateSecondaryHeroPortrait(heroSquad, look, show) : null;

        /// <summary>Creates a panel for a second hero, above that of the first. It waits beside the screen until it is shown.</summary>
        public static HeroPortrait? CreateSecondaryHeroPortrait(HeroSquadBehaviour heroSquad, HeroConfigurationData heroConfigurationData, bool show)
        {
            var canvas = UniqueGameObjects.GetGameCanvas();
            if (canvas == null || Utils.GetHeroesConfigurationData() is not { } panels) return null;
            var o = panels.secondaryHeroPortraitTemplate.Instantiate(canvas);
            o.Name = UniqueGameObjects.SECONDARY_HERO_PORTRAIT_ID;
            var portrait = o.Get<HeroPortrait>()!;
            Bind(portrait, heroSquad, heroConfigurationData);
            portrait.DisableHeroHud(); // it stays hidden even when the rest of the HUD is shown
            if (show) ShowSecondaryHeroPortrait(portrait);
            return portrait;
        }

        public static void ShowSecondaryHeroPortrait(HeroPortrait secondaryHeroPortrait)
        {
            secondaryHeroPortrait.EnableHeroHud();
            secondaryHeroPortrait.ShowHud();
        }
    }

    private static void Bind(HeroPortrait portrait, HeroSquadBehaviour squad, HeroConfigurationData look)
    {
        portrait.SetHeroSquad(UniqueGameObjects.GetMainPlayer()!, squad, look);
        portrait.Ready();
    }
}
