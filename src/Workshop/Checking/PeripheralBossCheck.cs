using Quellmarch.Bosses;
using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Checks that the boss of the Peripherals finds his places in a scene, and texts for his lines.</summary>
internal sealed class PeripheralBossCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content) => rules.Add<EnemyPeripheralBossAI>((boss, review) =>
    {
        const string Document = "bossJsonConfiguration";
        if (!review.IsScene || boss.bossJsonConfiguration == null || boss.controller == null) return; // reported already
        EnemyPeripheralBossConfiguration configuration;
        try { configuration = EnemyPeripheralBossConfiguration.Read(boss.bossJsonConfiguration); }
        catch (InvalidDataException mistake)
        {
            review.Report(mistake.Message, Document);
            return;
        }
        foreach (var fault in boss.controller.FindFaults(configuration)) review.Report(fault);
        foreach (var dialog in configuration.randomDialogsTransition1.Concat(configuration.randomDialogsTransition2))
            foreach (var key in dialog.dialogSecuence)
                if (!content.Texts.Has(key)) review.Report($"there is no text \"{key}\"", Document);
    });
}
