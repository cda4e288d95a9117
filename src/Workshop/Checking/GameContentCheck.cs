using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Workshop.Checking;

/// <summary>The content check with everything that the workshop knows: which pictures, clips, sounds and texts exist.</summary>
public static class GameContentCheck
{
    public static List<ContentProblem> Run(string folder)
    {
        var damage = FileCheck.Run(folder);
        var content = new CheckedContent(folder);
        if (damage.Count == 0) damage = content.Settings.Run();
        if (damage.Count > 0) return damage; // all other checks rely on intact files

        SpriteNames.Register();
        StoryFile.Register();
        var (settings, texts, progress, notices) = (content.Settings, content.Texts, content.Progress, content.Notices);
        var sprites = content.Pictures.Select(static picture => picture.Name).ToHashSet();
        ContentNames.Check("sprite", sprites.Contains);
        ContentNames.Check("clip", content.ClipNames.Contains);
        ContentNames.Check("picture", static name =>
            name.Length == 0 || Directory.EnumerateFiles(Assets.PackFolder, name + PixelFile.Extension, SearchOption.AllDirectories).Any());
        var events = content.Clips.SelectMany(static clip => clip.Events).Select(static e => e.Text).ToHashSet();
        ContentNames.Check("frame event", events.Contains);
        ContentNames.Check("setting", settings.Has);
        ContentNames.Check("player", name => name is Players.PLAYER_NONE or Players.PLAYER_0 or Players.PLAYER_1 or Players.PLAYER_2 or Players.PLAYER_3);
        ContentNames.Check("unit", CheckedContent.HasUnit);
        ContentNames.Check("key", name => HotkeyMapConfiguration.TryParse(name, out _));
        var fonts = ResourcesManagerProvider.LoadFonts();
        ContentNames.Check("font", name => name.Length == 0 || fonts.GetResource<LocalizedTextData>(name) != null);
        ContentNames.Check("stage", progress.HasStage);
        var hasSound = SoundNames.Register(folder);
        ContentNames.Check("text", texts.Has);
        ContentNames.Check("message", texts.HasMessage);
        ContentNames.Check("question", texts.HasQuestion);
        ContentNames.Check("notification", notices.Has);
        var rules = new ContentRules();
        IComponentCheck.AddAll(rules, content);

        // Their messages appear in this order.
        return RunAll(
            () => ContentCheck.Run(folder, rules), texts.Run, () => SquadCheck.Run(folder, settings, content.ClipNames.Contains),
            () => BattleCheck.Run(folder), () => HudCheck.Run(folder), () => HotkeyCheck.Run(folder), () => MenuCheck.Run(folder, sprites.Contains),
            () => notices.Run(sprites.Contains, texts.Has), new StructureCheck(folder, texts.Has).Run, () => PowerCheck.Run(folder),
            () => HeroCheck.Run(folder, hasSound), new PackCheck(folder).Run, progress.Run, new SettingsValueCheck(folder).Run,
            new PriceCheck(folder, settings).Run, new StoreCheck(folder, texts.Has).Run, () => UpgradeTextCheck.Run(folder), new ModeCheck(folder).Run,
            () => SoundUseCheck.Run(folder));
    }

    /// <summary>A misspelled template is reported by the first check, but is missing in a later one, which then ends early.</summary>
    private static List<ContentProblem> RunAll(params Func<IEnumerable<ContentProblem>>[] checks)
    {
        var found = new List<ContentProblem>();
        foreach (var check in checks)
        {
            try { found.AddRange(check()); }
            catch (NullReferenceException) when (found.Count > 0) { }
        }
        return found;
    }
}
