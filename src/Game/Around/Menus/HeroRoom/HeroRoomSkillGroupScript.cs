using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>Displays one skill of a hero, and lets the player improve it.</summary>
public abstract class HeroRoomSkillGroupScript : Component
{
    [NameOf("sound")] public string levelSpecial1SoundName = "GuiMenuLevel5ReachedSound", levelSpecial2SoundName = "GuiMenuLevel10ReachedSound";

    /// <summary>Played for all other levels.</summary>
    [NameOf("sound")] public string levelSpecialSoundName = "GuiMenuLevel5ReachedSound";

    /// <summary>The levels with a special bonus.</summary>
    public int skillLevelSpecial1 = 5, skillLevelSpecial2 = 10;

    protected HeroesManager heroesManager = null!; // set in Init
    protected HeroRoomControllerScript? heroRoomController;
    protected string heroKey = "";

    private IAudiable levelSpecial1Sound = new NullAudiable(), levelSpecial2Sound = new NullAudiable(), levelSpecialSound = new NullAudiable();

    public virtual void Init(HeroRoomControllerScript controller)
    {
        (heroRoomController, heroesManager, heroKey) = (controller, controller.HeroesManager, controller.GetSelectedHeroKey());
        levelSpecial1Sound = new AudioHandlerSoundGroup(levelSpecial1SoundName);
        levelSpecial2Sound = new AudioHandlerSoundGroup(levelSpecial2SoundName);
        levelSpecialSound = new AudioHandlerSoundGroup(levelSpecialSoundName);
        LoadData();
        ShowData();
    }

    public virtual void LoadData() { }

    public virtual void ShowData() { }

    public virtual void HideTooltip() { }

    public abstract bool CanLevelUpSkill();

    public void UpdateData(string key)
    {
        heroKey = key;
        LoadData();
        ShowData();
        HideTooltip();
    }

    public bool LevelUpSkill(int skillIndex)
    {
        if (heroRoomController == null || !heroRoomController.LevelUpSkill(heroKey, skillIndex)) return false;
        var level = heroesManager.GetHeroData(heroKey).skillsLevel[skillIndex];
        var sound = level == skillLevelSpecial1 ? levelSpecial1Sound : level == skillLevelSpecial2 ? levelSpecial2Sound : levelSpecialSound;
        sound.Play();
        return true;
    }

    public bool CanLevelUpSkill(int skillIndex) => heroRoomController != null && heroRoomController.CanLevelUpSkill(heroKey, skillIndex);
}
