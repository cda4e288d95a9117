namespace Quellmarch.Settings;

/// <summary>Reads settings that many components have in common.</summary>
public static class ConfigurationUtils
{
    /// <summary>The maximum number of levels of a value in an override document.</summary>
    private const int TempArraysMaxElements = 5;

    private static readonly float[] tempFloats = new float[TempArraysMaxElements];
    private static readonly int[] tempInts = new int[TempArraysMaxElements];
    private static readonly bool[] tempBools = new bool[TempArraysMaxElements];

    /// <summary>
    /// Applies one level of an override document to a settings tree. Its blocks mirror those of the tree. Its values are lists with
    /// one element per level, starting at 1; higher levels use the last element. Entries that aren't in the tree are skipped, such as
    /// those of a faction that isn't in the battle.
    /// </summary>
    public static void OverrideConfiguration(Configuration gameSettings, Configuration? overrideSettings, int index)
    {
        if (overrideSettings == null || index <= 0) return;
        foreach (var key in overrideSettings.GetKeys() ?? [])
        {
            var block = overrideSettings.GetConfiguration(key);
            if (block.GetKeys() != null)
            {
                var target = gameSettings.GetConfiguration(key, null);
                if (target != null) OverrideConfiguration(target, block, index);
                else Log.Info($"The settings have no \"{key}\" to override");
                continue;
            }

            switch (overrideSettings.GetValueType(key))
            {
                case ConfigurationValueType.Float:
                    gameSettings.SetFloat(key, Level(tempFloats, overrideSettings.GetFloatArray(key, tempFloats), index));
                    break;
                case ConfigurationValueType.Int:
                    gameSettings.SetInt(key, Level(tempInts, overrideSettings.GetIntArray(key, tempInts), index));
                    break;
                case ConfigurationValueType.Bool:
                    gameSettings.SetBool(key, Level(tempBools, overrideSettings.GetBoolArray(key, tempBools), index));
                    break;
            }
        }
    }

    private static T Level<T>(T[] values, int count, int index) => values[Math.Min(count, index) - 1];
}
