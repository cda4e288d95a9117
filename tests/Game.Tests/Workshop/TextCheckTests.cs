/*
 * Builds a small content folder on disk with three language files and a language list, runs
 * GameContentCheck over it, and matches the reported problems as plain strings. Each fixture line
 * is broken or valid on purpose, so the assertions depend on its text and its position in the
 * file.
 */
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class TextCheckTests
{
    [Fact]
    public void Missing_unreadable_and_unknown_texts_are_found()
    {
        var content = Directory.CreateTempSubdirectory("content");
        var folder = content.CreateSubdirectory("texts/Localization").FullName;
        File.WriteAllText(System.IO.Path.Combine(folder, "strings-en_US.txt"), """
            // A note, and a line that ends wrongly:
            "UPGRADE_NAME_upgrade_army_high_tech" = "High tech";
            "OTHER" = "Other"
            "OTHER" = "Another"
            "OBJECTIVE_FAR" = "Go where nobody has ever been before, and further on than that"
            """);
        File.WriteAllText(System.IO.Path.Combine(folder, "strings-de.txt"), """
            "OTHR" = "Anderes"
            "TOOLTIP_UPGRADE_ARMY_HIGH_TECH_DESCRIPTION_0" = "Alle {cooldown} Sekunden um {gone}"
            """);
        File.WriteAllText(System.IO.Path.Combine(folder, "strings-fr.txt"), "");
        // Marks fr as disabled, so its empty file must produce no problem.
        File.WriteAllText(System.IO.Path.Combine(content.CreateSubdirectory("data").FullName, "languages.json"),
            """{ "type": "LanguagesConfigurationDataAsset", "languageSelectionItems": [{ "id": "en_US" }, { "id": "de" }, { "id": "fr", "disabled": true }] }""");
        // ToList finishes the check before the folder is deleted.
        var problems = GameContentCheck.Run(content.FullName).Select(problem => problem.ToString()).ToList();
        content.Delete(recursive: true);

        Assert.Contains(problems, p => p.Contains("en_US.txt(2)"));
        Assert.Contains(problems, p => p.Contains("en_US.txt(4): OTHER"));
        Assert.Contains(problems, p => p.Contains("en_US.txt(5): OBJECTIVE_FAR: a goal has room for 58 letters"));
        Assert.Contains(problems, p => p.Contains("en_US.txt: UPGRADE_NAME_upgrade_army_high_tech"));
        Assert.Contains(problems, p => p.Contains("TOOLTIP_UNIT_DEPLOY_ARMY_MARINE_TITLE"));
        Assert.Contains(problems, p => p.Contains("de.txt: OTHR"));
        Assert.Contains(problems, p => p.Contains("de.txt(2)") && p.Contains("\"gone\""));
        // The same German line uses both placeholders, but only gone may be reported.
        Assert.DoesNotContain(problems, p => p.Contains("\"cooldown\""));
        Assert.Contains(problems, p => p.Contains("de.txt: OTHER: this text is missing"));
        Assert.DoesNotContain(problems, p => p.Contains("fr.txt"));
    }
}
