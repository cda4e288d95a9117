namespace Quellmarch.Meta;

/// <summary>The data of one hero in the hero room.</summary>
public struct HeroRoomData
{
    public string key;
    public int level;
    /// <summary>The unspent skill points.</summary>
    public int skillpoints;
    public int xp;
    /// <summary>0 at the highest level.</summary>
    public int xpOfNextLevel;
    /// <summary>The progress toward the next level, from 0 to 1.</summary>
    public float xpBarValue;
    /// <summary>The live list: first power, second power, body.</summary>
    public int[] skillLevels;
    /// <summary>The improvement per level of each skill, in percent.</summary>
    public float[] skillSteps;
    public string name;
    public string[] heroTexts;
    public bool lockedByStage;
    /// <summary>The number of the stage that unlocks the hero; 0 if available from the beginning.</summary>
    public int unlockedAtStage;
    public HeroData heroData;
}
