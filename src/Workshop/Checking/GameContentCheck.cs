using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Workshop.Checking;

/// <summary>The content check with everything that the workshop knows: which pictures, clips, sounds and texts there are.</summary>
public static class GameContentCheck
{
    public static List<ContentProblem> Run(string folder)
    {
        SpriteNames.Register();
        StoryFile.Register();
        var sprites = PictureSources.All.SelectMany(s => s.Pictures()).Select(p => p.Name).ToHashSet();
        var clips = PictureSources.All.SelectMany(s => s.Clips()).Select(c => c.Name).ToHashSet();
        ContentNames.Check("sprite", sprites.Contains);
        ContentNames.Check("clip", clips.Contains);
        ContentNames.Check("key", name => HotkeyMapConfiguration.TryParse(name, out _));
        SoundNames.Register(folder);
        var texts = new TextCheck(folder);
        ContentNames.Check("text", texts.Has);
        return [.. ContentCheck.Run(folder), .. texts.Run(), .. SquadCheck.Run(folder), .. HotkeyCheck.Run(folder), .. new StoryCheck(folder).Run()];
    }
}
