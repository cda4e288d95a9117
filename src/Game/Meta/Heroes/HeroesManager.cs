namespace Quellmarch.Meta;

/// <summary>
/// Knows all heroes, when they are unlocked and how they grow. Their records belong to the savegame. Only
/// <see cref="CheckUnlockedHeroes"/> saves it.
/// </summary>
public interface HeroesManager
{
    /// <summary>All keys, in the order of the hero room.</summary>
    List<string> GetHeroes();
    bool ExistsHero(string heroKey);
    int GetMaxHeroLevel();
    HeroRoomData GetHeroRoomData(string heroKey);

    /// <summary>Returns false if the hero has no skill point left or the skill is at its highest level.</summary>
    bool LevelUpSkill(string heroKey, int skillIndex);
    void ResetSkillPoints(string heroKey);
    bool CanResetSkillPoints(string heroKey);

    /// <summary>An empty key returns the first hero. A hero that isn't in the savegame gets a new record, which isn't stored.</summary>
    HeroData GetHeroData(string? heroKey);
    bool CanLevelUpSkill(string heroKey, int skillIndex);

    /// <summary>The hero that the player takes into stages. If it no longer exists, the first hero replaces it.</summary>
    string GetSelectedHeroKey();

    /// <summary>Whether there is an unlocked hero that the player hasn't seen yet.</summary>
    bool ExistsNewHeroUnlocked();
    void ClearNewHeroesUnlocked();

    /// <summary>Sets the hero's level, and distributes all of its skill points evenly among the three skills.</summary>
    void ResetHeroToLevel(HeroData hero, int level);

    /// <summary>Adds the keys of all heroes with an offer in the configuration.</summary>
    void CollectHeroesInSale(List<string> heroes, bool includeOwned);

    /// <summary>Stores all heroes that are unlocked now.</summary>
    void CheckUnlockedHeroes();
}
