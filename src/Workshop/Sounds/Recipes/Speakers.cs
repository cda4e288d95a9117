using Quellmarch.Workshop.Sounds.Radio;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The squads and the first hero.</summary>
internal static class Speakers
{
    public static readonly Speaker[] All =
    [
        Squad("ranger", 132, 1, 6.4, 3, "re-DI?", "ta ko-MU", "ba-SE to-ra", "VE-ra so", "no-ra te"),
        Squad("sniper", 108, 1.03, 4.6, 1.5, "siii?", "so-laa", "na se-TII", "si-NA", "le so-o"),
        Squad("gunner", 86, .87, 5.6, 2.5, "BO-ga?", "go go-DAA", "BA-ba ro-KO", "DA-ga BOO", "mo-go da"),
        Squad("flamewalker", 150, 1.06, 7, 4.5, "HA-ra ki?", "fu-RA fu-ra", "ki-TA BO", "FU-ra HAA", "ha-ra no"),
        Squad("shellstorm", 97, .93, 5, 2, "to-MOO?", "mo-do-RE", "LO-ka to DU", "ko-LO DO", "lo mo-to"),
        Squad("brawler", 72, .82, 4.6, 3.5, "GRA?", "DO ra-GA", "ba-GU-DA", "GRA-DA", "go-ru"),
        Squad("channeller", 178, 1.13, 4.8, 5, "e-li-AA?", "le-no-SI", "a-MI-na lee", "li-A-ne", "ne la-i"),
        Squad("guardian", 119, .97, 5.2, 2.5, "ka-DEN?", "de-RA-no", "sta-DO me-ra", "RA-den KA", "no de-ra"),
        Squad("diplomat", 208, 1.18, 6.8, 5.5, "me-LI so?", "si-ta pe-RE", "no-VE la-ti", "pe-LI ta", "la-te so"),
        new("hero", 112, .95, 5.8, 4, new("selected", "ka-RO?"), new("moving", "va-ra DO"), new("deployed", "DA ko ra-MEE"),
            new("annoyed", "na-NA-na KO?"), new("together", "ta-ko RA me"), new("waiting", "ko de-ra TOO")),
    ];

    private static Speaker Squad(string name, double pitch, double size, double speed, double lilt,
        string selected, string moving, string deployed, string upgraded, string dismissed) =>
        new(name, pitch, size, speed, lilt, new("selected", selected), new("moving", moving), new("deployed", deployed),
            new("upgraded", upgraded), new("dismissed", dismissed));
}
