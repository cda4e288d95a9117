using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Storage;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>
/// What happens in a trial stays there: it plays with copies of the player's progress and settings, and whoever leaves it finds sound, speed,
/// language and the rest as they were.
/// </summary>
internal sealed class TrialBounds : Component
{
    private const string ObjectName = "~TrialBounds";

    private readonly List<Action> takeBack = [];
    private string trial = "";

    /// <summary>Before anything in the trial is made.</summary>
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
        takeBack.Add(StoredSettings.KeepApart());
        takeBack.Add(AudioSettings.Apply);
        takeBack.Add(manager.GetSavegames().LoadSavegame);
        if (manager.RemoteSavegameService is RemoteSavegameMock copies)
        {
            // The second copy of the real progress isn't theirs.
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
