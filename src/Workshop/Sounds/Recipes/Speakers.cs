using Quellmarch.Workshop.Sounds.Radio;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The squads and the first heroes. Nobody gives the same answer three times in a row.</summary>
internal static class Speakers
{
    public static readonly Speaker[] All =
    [
        new("ranger", 132, 1, 6.4, 3,
            new("moving", "ta ko-MU", "ko-MU ra-ta", "so-RA ko"),
            new("deployed", "ba-SE to-ra", "to-RA ba-SE ko", "ta SE-ra-to"), new("upgraded", "VE-ra so", "so VE-ra TA", "ra-VE to"),
            new("dismissed", "no-ra te", "te-ra no", "ta-no re")),
        new("sniper", 108, 1.03, 4.6, 1.5,
            new("moving", "so-laa", "la-sii no", "ne so-LA"),
            new("deployed", "na se-TII", "se-TI na-laa", "laa ne-SI"), new("upgraded", "si-NA", "na-SI lee", "se-NA so"),
            new("dismissed", "le so-o", "soo-le", "na le-e")),
        new("gunner", 86, .87, 5.6, 2.5,
            new("moving", "go go-DAA", "BA-do goo", "da-GO ba"),
            new("deployed", "BA-ba ro-KO", "ro-GO BA-da", "KO-ba GOO da"), new("upgraded", "DA-ga BOO", "BOO ga-DA", "go-DA BAA"),
            new("dismissed", "mo-go da", "da-mo go", "go bo-mo")),
        new("flamewalker", 150, 1.06, 7, 4.5,
            new("moving", "fu-RA fu-ra", "HA-ki fu-RA", "ra-ki HA-ra"),
            new("deployed", "ki-TA BO", "HA-ra ki-TA", "fu-TA ki BO"), new("upgraded", "FU-ra HAA", "HAA ki-RA", "fu-ki HAA"),
            new("dismissed", "ha-ra no", "no fu-ra", "ki-ra ho")),
        new("shellstorm", 97, .93, 5, 2,
            new("moving", "mo-do-RE", "do-LO ka-re", "re-do MOO"),
            new("deployed", "LO-ka to DU", "to-KA lo-DU", "DU-ka LO to"), new("upgraded", "ko-LO DO", "DO-ka LOO", "lo-KO DU"),
            new("dismissed", "lo mo-to", "to-lo mo", "mo-do lo")),
        new("brawler", 72, .82, 4.6, 3.5,
            new("moving", "DO ra-GA", "ga-DO GRA", "ra-GU DO"),
            new("deployed", "ba-GU-DA", "DA-gu BA", "GRA ba-DU"), new("upgraded", "GRA-DA", "DA-GRA BU", "GU-GRA"),
            new("dismissed", "go-ru", "ru-ga", "do-gu")),
        new("channeller", 178, 1.13, 4.8, 5,
            new("moving", "le-no-SI", "si-no-LE a", "ne-li-SA"),
            new("deployed", "a-MI-na lee", "lee a-NI-ma", "mi-NA e-lii"), new("upgraded", "li-A-ne", "a-NE-lii", "ne-A-mi"),
            new("dismissed", "ne la-i", "la-e ni", "i-la no")),
        new("guardian", 119, .97, 5.2, 2.5,
            new("moving", "de-RA-no", "ra-NO den", "KA-ra de"),
            new("deployed", "sta-DO me-ra", "me-RA sta-KO", "DO-ra sta-ME"), new("upgraded", "RA-den KA", "KA-den DO", "den-RA KO"),
            new("dismissed", "no de-ra", "ra-de no", "den-no")),
        new("diplomat", 208, 1.18, 6.8, 5.5,
            new("moving", "si-ta pe-RE", "pe-RE la-ti", "la-SI te-ve"),
            new("deployed", "no-VE la-ti", "la-TI no-ve SI", "ve-NO ti-la"), new("upgraded", "pe-LI ta", "ta-LI ve", "li-PE so"),
            new("dismissed", "la-te so", "so-te li", "ti-la no")),
        new("gun", 244, 1.3, 8, 6, new Call("moving", "ti-KI ta", "ki-TA pi", "TI pi-ka")), // a small machine
        new("hero", 112, .95, 5.8, 4,
            new("selected", "ka-RO?", "DO-ra me?", "va-KO?"), new("moving", "va-ra DO", "DO-va ko", "ra-ME va-do"),
            new("deployed", "DA ko ra-MEE", "ko-RA da MEE", "va-DA ko-ro MEE"), new("annoyed", "na-NA-na KO?", "ko-NA na-RO?", "NA? ra-ko NA?"),
            new("together", "ta-ko RA me", "ra-ME ta-KO", "me-ta KO-ra"), new("waiting", "ko de-ra TOO", "TOO-ra de-ko", "de-ko ra-TAA")),
        new("hero-mecha", 64, .78, 4.4, 3,
            new("selected", "GO-ran?", "DU-ra?", "ba-GOR?"), new("moving", "go-ran DO", "DU go-RA", "ra-GU DOR"),
            new("deployed", "BA-ran GO-DU", "GO-ra DU BAR", "DU-ran BA go"), new("annoyed", "GRR-na GO?", "no-GU GRA?", "GO? na-GO?"),
            new("together", "go-ra DU ba", "ba-DU go-RA", "du-ba GOR"), new("waiting", "go du-ra BOO", "BOO-ra go", "du-go RAA")),
    ];
}
