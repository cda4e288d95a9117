namespace Quellmarch.Meta;

/// <summary>Knows every hero, when he joins and how he grows. Their records are those of the savegame; nothing here but
/// <see cref="CheckUnlockedHeroes"/> saves.</summary>
public interface HeroesManager
{
    /// <summary>All keys, in the order of the hero room.</summary>
    List<string> GetHeroes();
    bool ExistsHero(string heroKey);
    int GetMaxHeroLevel();
    HeroRoomData GetHeroRoomData(string heroKey);

    /// <summary>False when he has no skill point left, or the skill no further level.</summary>
    bool LevelUpSkill(string heroKey, int skillIndex);
    void ResetSkillPoints(string heroKey);
    bool CanResetSkillPoints(string heroKey);

    /// <summary>That of the first hero for an empty key. Whoever isn't in the savegame gets a record of his own, which isn't stored.</summary>
    HeroData GetHeroData(string? heroKey);
    bool CanLevelUpSkill(string heroKey, int skillIndex);

    /// <summary>Whom the player takes into stages; one who doesn't exist any more is replaced by the first hero.</summary>
    string GetSelectedHeroKey();

    /// <summary>Somebody has joined whom the player hasn't seen yet.</summary>
    bool ExistsNewHeroUnlocked();
    void ClearNewHeroesUnlocked();

    /// <summary>Sets his level, and spends all skill points that it gives on the three skills in turn.</summary>
    void ResetHeroToLevel(HeroData hero, int level);

    /// <summary>Adds the keys of those for whom the configuration has an offer.</summary>
    void CollectHeroesInSale(List<string> heroes, bool includeOwned);

    /// <summary>Stores everybody who has joined.</summary>
    void CheckUnlockedHeroes();
}
