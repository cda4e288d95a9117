using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>Connects the hero room with the player's heroes. All changes to them are made here.</summary>
public sealed class HeroRoomControllerScript
{
    private HeroRoomBaseScript heroRoom = null!; // all are set in Init
    private ISavegamesManager savegames = null!;
    private IAudiable selectedSound = new NullAudiable(), highlightSound = new NullAudiable();

    public HeroesManager HeroesManager { get; private set; } = null!;

    public void Init(HeroesManager heroes, HeroRoomBaseScript room, ISavegamesManager owner)
    {
        (HeroesManager, heroRoom, savegames) = (heroes, room, owner);
        CreateHeroRoom();
    }

    public void CreateHeroRoom() => heroRoom.Init(this);

    public void OpenRoom() => heroRoom.SetHighlightedHeroKey(GetSelectedHeroKey());

    public string GetSelectedHeroKey() => HeroesManager.GetSelectedHeroKey();

    public string GetHighlightedHeroKey() => heroRoom.GetHighlightedHeroKey();

    public HeroRoomData GetHeroRoomData(string heroKey) => HeroesManager.GetHeroRoomData(heroKey);

    public void ShowHero(string heroKey)
    {
        heroRoom.ShowHero(heroKey);
        PlayHighlightHeroSound(heroKey);
    }

    public void SelectHero(string heroKey)
    {
        GameManager.GetInstance().GetCurrentSavegame().SetSelectedHero(heroKey);
        SaveData();
        PlaySelectHeroSound(heroKey);
    }

    public void PlayHighlightHeroSound(string heroKey) => highlightSound = Speak(heroKey + heroRoom.soundHighlightedSuffix);

    public void PlaySelectHeroSound(string heroKey) => selectedSound = Speak(heroKey + heroRoom.soundSelectedSuffix);

    public bool LevelUpSkill(string heroKey, int skillIndex)
    {
        if (!HeroesManager.LevelUpSkill(heroKey, skillIndex)) return false;
        SaveData();
        ShowSkills(heroKey);
        return true;
    }

    public bool CanLevelUpSkill(string heroKey, int skillIndex) => HeroesManager.CanLevelUpSkill(heroKey, skillIndex);

    public bool CanResetSkillPoints(string heroKey) => HeroesManager.CanResetSkillPoints(heroKey);

    /// <summary>Resets the skills of the highlighted hero.</summary>
    public void ResetSkillpoints()
    {
        var heroKey = GetHighlightedHeroKey();
        HeroesManager.ResetSkillPoints(heroKey);
        SaveData();
        ShowSkills(heroKey);
    }

    public void SaveData() => savegames.SaveSavegame();

    private void ShowSkills(string heroKey)
    {
        heroRoom.UpdateOtherHeroData(heroKey);
        heroRoom.UpdateSkillGroups(heroKey);
        heroRoom.heroButtonGroup.UpdateButtons(flashHighlighted: false, snapToSelected: false);
    }

    /// <summary>Stops the previous voice and plays a new one.</summary>
    private AudioHandlerSoundGroup Speak(string soundName)
    {
        highlightSound.Stop();
        selectedSound.Stop();
        var sound = new AudioHandlerSoundGroup(soundName);
        sound.Play();
        return sound;
    }
}
