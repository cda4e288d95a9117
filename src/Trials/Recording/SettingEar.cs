using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Notes which values of the settings tables are read.</summary>
public sealed class SettingEar : FirstTimeEar
{
    private readonly HashSet<(string Block, string Key)> known = [];

    public override string Kind => "setting";

    public override void Begin()
    {
        base.Begin();
        known.Clear();
        SettingsTable.Read.Add(NoteValue);
    }

    public override void End(string path) => SettingsTable.Read.Remove(NoteValue);

    private void NoteValue(string block, string key)
    {
        if (known.Add((block, key))) NoteFirst($"{block}.{key}");
    }
}
