using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>Stands between the hero room and the player's heroes: every change of theirs goes through here.</summary>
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
        PlaySelectHeroSound(heroKey);
    }

    public void PlayHighlightHeroSound(string heroKey) => highlightSound = Speak(heroKey + heroRoom.soundHighlightedSuffix);

    public void PlaySelectHeroSound(string heroKey) => selectedSound = Speak(heroKey + heroRoom.soundSelectedSuffix);

    public bool LevelUpSkill(string heroKey, int skillIndex)
    {
        if (!HeroesManager.LevelUpSkill(heroKey, skillIndex)) return false;
        ShowSkills(heroKey);
        return true;
    }

    public bool CanLevelUpSkill(string heroKey, int skillIndex) => HeroesManager.CanLevelUpSkill(heroKey, skillIndex);

    public bool CanResetSkillPoints(string heroKey) => HeroesManager.CanResetSkillPoints(heroKey);

    /// <summary>Of the hero who is looked at.</summary>
    public void ResetSkillpoints()
    {
        var heroKey = GetHighlightedHeroKey();
        HeroesManager.ResetSkillPoints(heroKey);
        ShowSkills(heroKey);
    }

    public void SaveData() => savegames.SaveSavegame();

    private void ShowSkills(string heroKey)
    {
        heroRoom.UpdateOtherHeroData(heroKey);
        heroRoom.UpdateSkillGroups(heroKey);
    }

    /// <summary>Whoever speaks falls silent for the next.</summary>
    private AudioHandlerSoundGroup Speak(string soundName)
    {
        highlightSound.Stop();
        selectedSound.Stop();
        var sound = new AudioHandlerSoundGroup(soundName);
        sound.Play();
        return sound;
    }
}
