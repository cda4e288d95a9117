using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>A settings entry that copies a different one, except for the values it defines itself.</summary>
internal sealed class OverrideGameSettingsTestScript : BaseTestSceneScript
{
    private const string Base = "army_peripheral_switch", Derived = "custom_army_switch";

    private Configuration gameSettings = null!;

    /// <summary>Writes numbers of both entries to the log.</summary>
    public void TestConfiguration()
    {
        var (original, changed) = (gameSettings.GetConfiguration(Base), gameSettings.GetConfiguration(Derived));
        Compare("Base", "Override", static entry => entry.GetConfiguration("vision").GetFloat("range"));
        Compare("Other Base", "Other Override", static entry => entry.GetFloat("captureRange"));

        void Compare(string first, string second, Func<Configuration, float> read)
        {
            Log.Error(FormattableString.Invariant($"{first} = {read(original)}"), this);
            Log.Error(FormattableString.Invariant($"{second} = {read(changed)}"), this);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        gameSettings = GameSettings.currentGameSettings;
        var sight = ConfigurationFactory.createConfiguration().f("range", 500);
        var overrides = ConfigurationFactory.createConfiguration().sarray("excludedTeams").dict("vision", sight);
        gameSettings.SetConfiguration(Derived, Base, overrides);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "the log compares two entries", TestConfiguration);
    }
}
