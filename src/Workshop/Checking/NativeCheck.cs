using Quellmarch.Combat;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds ice that its thrower doesn't recognise, and scenes in which natives have no numbers.</summary>
internal static class NativeCheck
{
    public static void AddTo(ContentRules rules)
    {
        rules.Add<GaarIceThrowerRangeAttack>(static (attack, review) =>
        {
            if (attack.projectileTemplate == null) return;
            const string name = ModifierIdentifiers.GaarIceThrowerStunModifier;
            var stun = attack.projectileTemplate.Get<ProjectileStunModifierScript>();
            if (stun == null || stun.modifierIdentifier != name)
                review.Report($"{attack.projectileTemplate.Name} doesn't stun by the name \"{name}\"", "projectileTemplate");
        });
        rules.Add<PlayerControllerBase>(static (player, review) =>
        {
            if (review.IsScene && player.race is PlayerRace.Gaar or PlayerRace.Fenrir && !HasRaad(review))
                review.Report("natives stand in the settings of the Raad, and no player of this scene is one", "race");
        });
    }

    private static bool HasRaad(ContentReview review) => review.Trees.Any(static tree =>
    {
        var players = new List<PlayerControllerBase>();
        tree.GetAllInChildren(players, includeInactive: true);
        return players.Exists(static player => player.race == PlayerRace.Raad);
    });
}
