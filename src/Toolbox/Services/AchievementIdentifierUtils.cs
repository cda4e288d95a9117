using Quellmarch.Engine.Content;

namespace Quellmarch.Toolbox;

public static class AchievementIdentifierUtils
{
    public const string GoogleIdentifiers = "Settings/Achievements/GoogleAchievementIdentifiers";

    /// <summary>
    /// Each line contains an achievement, a comma and the platform's name for it. Without this text, the platform doesn't know our
    /// achievements yet.
    /// </summary>
    public static void LoadAchievementIdentifiers(string path, SocialKeyMapper mapper)
    {
        if (Assets.LoadText(path) is not { } text) return;

        var lines = text.Text.ReplaceLineEndings("\n").Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            if (lines[i] == "") continue;
            if (lines[i].Split(',') is [{ Length: > 0 } key, { Length: > 0 } id, ..]) mapper.map[key] = id;
            else Log.Error($"{path}: Error while parsing in line {i}");
        }
    }
}
