namespace Quellmarch.Meta;

/// <summary>The progress of one hero.</summary>
public sealed class HeroData
{
    public const int SkillsCount = 3;

    public string? heroKey;
    public int level = 1;
    public int xp;
    public int[] skillsLevel = new int[SkillsCount];
    public bool owned;
    /// <summary>Unlocked by progress in the campaign.</summary>
    public bool unlocked;
    /// <summary>Not yet presented to the player.</summary>
    public bool isNew = true;

    public void ResetProgress()
    {
        (level, xp) = (1, 0);
        skillsLevel = new int[SkillsCount];
    }

    public void ResetSkillPoints() => Array.Clear(skillsLevel);

    /// <summary>Takes over the better values: ownership, and the progress of the record that is further ahead.</summary>
    public void Merge(HeroData other)
    {
        owned |= other.owned;
        if ((other.level, other.xp).CompareTo((level, xp)) < 0) return;
        (level, xp, skillsLevel) = (other.level, other.xp, [.. other.skillsLevel]);
    }

    public HeroData CreateCopy()
    {
        var copy = (HeroData)MemberwiseClone();
        copy.skillsLevel = [.. skillsLevel];
        return copy;
    }
}
