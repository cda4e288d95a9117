using Quellmarch.Engine;

namespace Quellmarch.Settings;

/// <summary>What many components read from their settings in the same way.</summary>
public static class ConfigurationUtils
{
    /// <summary>The most levels that one value of an override document can have.</summary>
    private const int tempArraysMaxElements = 5;

    private static readonly float[] tempFloats = new float[tempArraysMaxElements];
    private static readonly int[] tempInts = new int[tempArraysMaxElements];
    private static readonly bool[] tempBools = new bool[tempArraysMaxElements];

    /// <summary>
    /// Writes one level of a leveled document into a settings tree. Its blocks mirror the tree's, its values are lists with
    /// one element for each level, counted from 1; further levels repeat the last. Entries that the tree doesn't have, as
    /// those of a faction that is not in the battle, are left out.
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
