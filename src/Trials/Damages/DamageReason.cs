namespace Quellmarch.Developer;

/// <summary>Why some attackers can't hurt some enemies, or why attacks are slower or faster than their settings say.</summary>
public sealed class DamageReason
{
    private readonly HashSet<string> needed = [];

    /// <summary>The names of attackers.</summary>
    public string[] who = [];

    /// <summary>The names or groups of enemies, see <see cref="EnemyKind"/>; for rates, the classes of the attacks.</summary>
    public string[] what = [];

    public string why = "";

    /// <summary>The names that don't explain anything anymore.</summary>
    public IEnumerable<string> Unneeded => who.Concat(what).Except(needed);

    /// <param name="groups">All names that the enemy or the attack has.</param>
    public bool Explains(string attacker, IEnumerable<string> groups)
    {
        if (!who.Contains(attacker)) return false;
        var found = what.Intersect(groups).ToList();
        if (found.Count == 0) return false;
        needed.Add(attacker);
        needed.UnionWith(found);
        return true;
    }
}
