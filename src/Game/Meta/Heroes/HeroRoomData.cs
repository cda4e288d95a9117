namespace Quellmarch.Meta;

/// <summary>What the hero room shows of one hero.</summary>
public struct HeroRoomData
{
    public string key;
    public int level;
    /// <summary>Not yet spent.</summary>
    public int skillpoints;
    public int xp;
    /// <summary>0 at the highest level.</summary>
    public int xpOfNextLevel;
    /// <summary>The way to the next level, from 0 to 1.</summary>
    public float xpBarValue;
    /// <summary>The live list: first power, second power, body.</summary>
    public int[] skillLevels;
    /// <summary>By how many percent each level of a skill improves it.</summary>
    public float[] skillSteps;
    public string name;
    public string[] heroTexts;
    public bool lockedByStage;
    /// <summary>The number of the stage for which he joins; 0 for one who is there from the beginning.</summary>
    public int unlockedAtStage;
    public HeroData heroData;
}
