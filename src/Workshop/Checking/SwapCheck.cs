using Quellmarch.Army;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds squads that can't change into others of their family, and members that lack the clips for it in one of their skins.</summary>
internal static class SwapCheck
{
    private static readonly string[] skins = ["", "_upgraded"];

    public static IEnumerable<ContentProblem> Run(List<Template> squads, Predicate<string> hasClip) =>
        from template in squads
        let squad = template.Get<SquadBehaviour>()
        where squad != null && squad.squadFamily is SquadFamily.ARMY or SquadFamily.MECHA or SquadFamily.PSY
        from problem in Review(template, squad, hasClip)
        select new ContentProblem("templates/squads", 0, template.Name, "", problem);

    private static IEnumerable<string> Review(Template template, SquadBehaviour squad, Predicate<string> hasClip)
    {
        var how = template.Get<SquadSwapConfigurationScript>();
        if (how == null) yield return $"others of its family can't take its place without a {nameof(SquadSwapConfigurationScript)}";
        if (squad.unit is not { } unit) yield break;
        var swap = unit.Get<UnitArmySwapScript>();
        if (swap == null)
        {
            yield return $"{unit.Name} needs a {nameof(UnitArmySwapScript)}";
            yield break;
        }
        foreach (var skin in skins)
            foreach (var clip in (string[])[swap.unitArmorTeleportOutAnimationName + skin, swap.unitArmorTeleportInAnimationName + skin])
                if (!hasClip(clip)) yield return $"{unit.Name} changes his armour by the clip \"{clip}\", which nobody drew";
        if (how == null || how.swapUnitEffectTemplate.Get<SwapUnitArmyEffectScript>() == null) yield break;
        if (swap.unitTeleportAnimationCount == 0) yield return $"nobody is in the armour of {unit.Name}";
        for (var i = 1; i <= swap.unitTeleportAnimationCount; i++)
            if ($"{swap.unitTeleportAnimationNamePrefix}{i:0000}" is var clip && !hasClip(clip))
                yield return $"\"{clip}\" is in the armour of {unit.Name}, and nobody drew him";
    }
}
