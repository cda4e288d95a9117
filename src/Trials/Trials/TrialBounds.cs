using Quellmarch.Effects;
using Quellmarch.Engine.Storage;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>
/// Keeps a trial's effects inside the trial. It plays with copies of the player's progress and settings. Afterward, sound, speed, language
/// and everything else are as they were before.
/// </summary>
internal sealed class TrialBounds : Component
{
    private const string ObjectName = "~TrialBounds";

    /// <summary>What somebody has typed in a trial for its next visit.</summary>
    private static readonly string[] kept = [LoadBackgroundDynamicTestSceneScript.urlServerKey, LoadBackgroundDynamicTestSceneScript.imageNameKey];

    private readonly List<Action> takeBack = [];
    private string trial = "";

    /// <summary>Has to be called before anything in the trial is created.</summary>
    public static void Enter()
    {
        SceneObject.FindFirst<TrialBounds>()?.Object.DestroyNow();
        var bounds = new SceneObject(ObjectName).Add<TrialBounds>();
        bounds.Object.KeepAcrossScenes();
        bounds.Remember();
    }

    protected override void OnDestroy()
    {
        Scenes.Loaded.Remove(Watch);
        foreach (var step in takeBack) step();
    }

    private void Remember()
    {
        trial = Scenes.ActiveName;
        Scenes.Loaded.Add(Watch);

        var manager = GameManager.GetInstance();
        manager.GetSavegames().SaveSavegame();
        var restore = StoredSettings.KeepApart();
        takeBack.Add(() =>
        {
            var typed = kept.Where(StoredSettings.Has).Select(static key => (key, StoredSettings.GetText(key))).ToList();
            restore();
            foreach (var (key, text) in typed) StoredSettings.SetText(key, text);
        });
        takeBack.Add(AudioSettings.Apply);
        takeBack.Add(manager.GetSavegames().LoadSavegame);
        if (manager.RemoteSavegameService is RemoteSavegameMock copies)
        {
            // They must not touch the backup of the real progress.
            copies.isAvailable = false;
            takeBack.Add(() => copies.isAvailable = true);
        }
        var prices = manager.GameConfiguration;
        manager.GameConfiguration = new GameConfigurationImpl();
        takeBack.Add(() => manager.GameConfiguration = prices);
        var platform = manager.GetSocialManager();
        manager.SetSocialManager(new SocialManagerMock());
        takeBack.Add(() => manager.SetSocialManager(platform));

        var (pooling, count, particles) = (PoolManager.poolingEnabled, PoolManager.defaultPoolCount, ParticleSystem.SpawnParticlesEnabled);
        takeBack.Add(() => (PoolManager.poolingEnabled, PoolManager.defaultPoolCount, ParticleSystem.SpawnParticlesEnabled) = (pooling, count, particles));
        var (silent, speed, quality) = (AudioSystem.AudioDisabled, Time.Scale, GameQuality.GraphicsQuality);
        takeBack.Add(() => (AudioSystem.AudioDisabled, Time.Scale, GameQuality.GraphicsQuality) = (silent, speed, quality));
        takeBack.Add(static () => SecondaryNotificationManager.CHECK_SAVEGAME = true);
        var language = Localization.GetConfiguredLocale();
        takeBack.Add(() =>
        {
            if (Localization.GetConfiguredLocale() != language) Localization.ConfigureLocale(language);
        });
    }

    private void Watch(string added)
    {
        if (Scenes.ActiveName != trial) Object.Destroy();
    }
}
