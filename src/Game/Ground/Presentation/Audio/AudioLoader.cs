namespace Quellmarch.Presentation;

/// <summary>Adds sound groups to the scene. They are removed with it.</summary>
public static class AudioLoader
{
    public const string SoundsFolder = "Prefabs/Ingame/SoundGroups/";

    private static readonly string[] commonGroups = ["CommonSounds", "GuiSounds", "CommonMusic", "UnitsTauntsSounds"];

    /// <summary>Loads the sounds that every stage needs.</summary>
    public static void LoadCommonSounds()
    {
        foreach (var group in commonGroups) LoadSoundsGroup(group);
    }

    public static void LoadSoundsGroup(string soundsGroup)
    {
        if (AudioSystem.AudioDisabled) return;
        var template = AssetBundleManager.LoadAssetSync<Template>(AssetBundlesNames.SoundsAssetsBundle, SoundsFolder + soundsGroup);
        if (template == null) Log.Error($"There are no sounds \"{soundsGroup}\".");
        else LoadSoundsGroupFromTemplate(template);
    }

    /// <summary>Loads a group once per scene; a second attempt only logs a warning.</summary>
    public static void LoadSoundsGroupFromTemplate(Template template)
    {
        if (AudioSystem.AudioDisabled) return;
        AudioSystem.Instance.Init();
        var name = template.Name;
        if (SceneObject.Find(name) != null)
        {
            Log.Warning($"Audio Loader: Groups of sounds {name} already created.");
            return;
        }
        if (EngineLog.IsLogEnabled) EngineLog.Log($"Audio Loader: Creating dynamic sounds group - {name}");
        template.Instantiate().Name = name;
    }

    public static void LoadAudioConfigurationData(AudioConfigurationData audioConfigurationData)
    {
        if (AudioSystem.AudioDisabled) return;
        foreach (var group in audioConfigurationData.soundGroups)
            if (group != null) LoadSoundsGroupFromTemplate(group);
    }
}
