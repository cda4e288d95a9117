using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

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
        ContentNames.Check("sprite", content.SpriteNames.Contains);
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
        SoundNames.Register(folder);
        ContentNames.Check("text", texts.Has);
        ContentNames.Check("message", texts.HasMessage);
        ContentNames.Check("question", texts.HasQuestion);
        ContentNames.Check("notification", notices.Has);
        var rules = new ContentRules();
        foreach (var add in AllOf<Action<ContentRules, CheckedContent>>(typeof(IComponentCheck))) add(rules, content);
        return RunAll(ContentCheck.Run(folder, rules), content);
    }

    /// <summary>A misspelled template is reported by the first check, but is missing in a later one, which then ends early.</summary>
    private static List<ContentProblem> RunAll(List<ContentProblem> found, CheckedContent content)
    {
        foreach (var check in AllOf<Func<CheckedContent, IEnumerable<ContentProblem>>>(typeof(IFileCheck)))
        {
            try { found.AddRange(check(content)); }
            catch (NullReferenceException) when (found.Count > 0) { }
        }
        return found;
    }

    /// <summary>The method of an interface in all classes that implement it.</summary>
    private static IEnumerable<T> AllOf<T>(Type check) where T : Delegate =>
        from type in typeof(GameContentCheck).Assembly.GetTypes()
        where type.IsClass && type.IsAssignableTo(check)
        orderby type.Name
        select type.GetInterfaceMap(check).TargetMethods.Single().CreateDelegate<T>();
}
