using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Units;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Workshop.Checking;

/// <summary>The content check with everything that the workshop knows: which pictures, clips, sounds and texts exist.</summary>
public static class GameContentCheck
{
    public static List<ContentProblem> Run(string folder)
    {
        var damage = FileCheck.Run(folder);
        var settings = new SettingsCheck(folder);
        if (damage.Count == 0) damage = settings.Run();
        if (damage.Count > 0) return damage; // all other checks rely on intact files

        SpriteNames.Register();
        StoryFile.Register();
        var drawnPictures = PictureSources.All.SelectMany(static source => source.Pictures()).ToList();
        var drawnClips = PictureSources.All.SelectMany(static source => source.Clips()).ToList();
        var sprites = drawnPictures.Select(static picture => picture.Name).ToHashSet();
        var clips = drawnClips.Select(static clip => clip.Name).ToHashSet();
        ContentNames.Check("sprite", sprites.Contains);
        ContentNames.Check("clip", clips.Contains);
        ContentNames.Check("picture", static name =>
            name.Length == 0 || Directory.EnumerateFiles(Assets.PackFolder, name + PixelFile.Extension, SearchOption.AllDirectories).Any());
        var events = drawnClips.SelectMany(static clip => clip.Events).Select(static e => e.Text).ToHashSet();
        ContentNames.Check("frame event", events.Contains);
        ContentNames.Check("setting", settings.Has);
        ContentNames.Check("player", name => name is Players.PLAYER_NONE or Players.PLAYER_0 or Players.PLAYER_1 or Players.PLAYER_2 or Players.PLAYER_3);
        Func<string, bool> hasUnit = static name => Assets.LoadTemplate(UnitTemplateProviderFromResourcesAsset.GetTemplateName(name)) != null;
        ContentNames.Check("unit", hasUnit);
        ContentNames.Check("key", name => HotkeyMapConfiguration.TryParse(name, out _));
        var fonts = ResourcesManagerProvider.LoadFonts();
        ContentNames.Check("font", name => name.Length == 0 || fonts.GetResource<LocalizedTextData>(name) != null);
        var progress = new ProgressCheck(folder, settings);
        ContentNames.Check("stage", progress.HasStage);
        var hasSound = SoundNames.Register(folder);
        var texts = new TextCheck(folder);
        ContentNames.Check("text", texts.Has);
        ContentNames.Check("message", texts.HasMessage);
        ContentNames.Check("question", texts.HasQuestion);
        var rules = new ContentRules();
        MarkedSettingCheck.AddTo(rules, settings);
        AnimatorCheck.AddTo(rules);
        MoveCheck.AddTo(rules);
        PlaceCheck.AddTo(rules);
        TouchCheck.AddTo(rules);
        PickupCheck.AddTo(rules, drawnPictures);
        MachineBuildingCheck.AddTo(rules);
        SnowballCheck.AddTo(rules);
        InsectCheck.AddTo(rules, drawnClips);
        OverseerCheck.AddTo(rules, drawnClips);
        RaadInfantryCheck.AddTo(rules, drawnClips);
        AbilityCheck.AddTo(rules, drawnClips);
        GrumbleCheck.AddTo(rules, folder, hasUnit);
        ShockerCheck.AddTo(rules);
        NativeCheck.AddTo(rules);
        WreckCheck.AddTo(rules);
        RaadWeaponCheck.AddTo(rules);
        ClipCheck.AddTo(rules);
        PeripheralBossCheck.AddTo(rules, texts.Has);
        TalkCheck.AddTo(rules, texts.Has);
        KarstCheck.AddTo(rules, settings, texts.Has);
        KarstAttackCheck.AddTo(rules, settings);
        KarstPowerCheck.AddTo(rules);
        SupressorCheck.AddTo(rules, clips);
        PortalPackCheck.AddTo(rules, settings, hasUnit);
        RaadVehicleCheck.AddTo(rules, settings);
        new MapCheck(folder, progress, texts.Has).AddTo(rules);
        var store = new StoreCheck(folder, texts.Has);
        store.AddTo(rules);
        StoryRules.AddTo(rules, folder);
        VictoryCheck.AddTo(rules);
        StageSettingsCheck.AddTo(rules, settings);
        CurioCheck.AddTo(rules);
        FeatureCheck.AddTo(rules);
        Stage1Check.AddTo(rules, folder);
        Stage5Check.AddTo(rules);
        Stage6Check.AddTo(rules);
        var notices = new NoticeCheck(folder);
        notices.AddTo(rules, settings);
        ContentNames.Check("notification", notices.Has);
        return
        [
            .. ContentCheck.Run(folder, rules), .. texts.Run(), .. SquadCheck.Run(folder, settings, clips.Contains), .. BattleCheck.Run(folder),
            .. HudCheck.Run(folder), .. HotkeyCheck.Run(folder), .. MenuCheck.Run(folder, sprites.Contains), .. notices.Run(sprites.Contains, texts.Has),
            .. new StructureCheck(folder, texts.Has).Run(), .. PowerCheck.Run(folder), .. HeroCheck.Run(folder, hasSound), .. new PackCheck(folder).Run(),
            .. progress.Run(), .. new SettingsValueCheck(folder).Run(), .. new PriceCheck(folder, settings).Run(), .. store.Run(),
            .. UpgradeTextCheck.Run(folder), .. new ModeCheck(folder).Run(), .. SoundUseCheck.Run(folder)
        ];
    }
}
