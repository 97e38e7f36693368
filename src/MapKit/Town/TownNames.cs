/*
 * Builds every street name once, when the type is first used, and then only looks them up. All
 * joins each word with each pattern into a ready set of properties, and Street picks a set by
 * hashing the street's number. The same number and kind therefore give the same name, but two
 * streets may share one. A new word or pattern changes the lengths that the hash is divided by and
 * so renames streets across the town.
 */
namespace MapKit;

/// <summary>Street names of the town in the game's languages.</summary>
internal static class TownNames
{
    // English, German, Russian for a feminine and for a masculine kind of street, French.
    private static readonly string[][] Words =
    [
        ["Maple", "Ahorn", "Кленовая", "Кленовый", "des Érables"],
        ["Lantern", "Laternen", "Фонарная", "Фонарный", "des Lanternes"],
        ["Harbour", "Hafen", "Портовая", "Портовый", "du Port"],
        ["Clock", "Uhren", "Часовая", "Часовой", "de l'Horloge"],
        ["Willow", "Weiden", "Ивовая", "Ивовый", "des Saules"],
        ["Copper", "Kupfer", "Медная", "Медный", "du Cuivre"],
        ["Juniper", "Wacholder", "Можжевеловая", "Можжевеловый", "du Genévrier"],
        ["Market", "Markt", "Рыночная", "Рыночный", "du Marché"],
        ["Orchard", "Obst", "Садовая", "Садовый", "des Vergers"],
        ["Sparrow", "Spatzen", "Воробьиная", "Воробьиный", "des Moineaux"],
        ["Mill", "Mühlen", "Мельничная", "Мельничный", "du Moulin"],
        ["Fox", "Fuchs", "Лисья", "Лисий", "du Renard"],
        ["Amber", "Bernstein", "Янтарная", "Янтарный", "de l'Ambre"],
        ["Teapot", "Teekannen", "Чайная", "Чайный", "de la Théière"],
        ["Cedar", "Zedern", "Кедровая", "Кедровый", "des Cèdres"],
        ["Cloud", "Wolken", "Облачная", "Облачный", "des Nuages"],
        ["Saffron", "Safran", "Шафрановая", "Шафрановый", "du Safran"],
        ["Pebble", "Kiesel", "Галечная", "Галечный", "des Galets"],
        ["Rowan", "Ebereschen", "Рябиновая", "Рябиновый", "des Sorbiers"],
        ["Flower", "Blumen", "Цветочная", "Цветочный", "des Fleurs"],
        ["Potter", "Töpfer", "Гончарная", "Гончарный", "des Potiers"],
        ["Honey", "Honig", "Медовая", "Медовый", "du Miel"],
        ["Swan", "Schwanen", "Лебединая", "Лебединый", "des Cygnes"],
        ["Cobbler", "Schuster", "Сапожная", "Сапожный", "des Cordonniers"],
        ["Linden", "Linden", "Липовая", "Липовый", "des Tilleuls"],
        ["Ginger", "Ingwer", "Имбирная", "Имбирный", "du Gingembre"],
        ["Puddle", "Pfützen", "Дождевая", "Дождевой", "de la Pluie"],
        ["Silver", "Silber", "Серебряная", "Серебряный", "d'Argent"],
        ["Sunny", "Sonnen", "Солнечная", "Солнечный", "du Soleil"],
        ["Oak", "Eichen", "Дубовая", "Дубовый", "des Chênes"],
    ];

    // Patterns for the four languages; a Russian one takes {1} for a masculine noun.
    private static readonly string[][] SmallStreets =
    [
        ["{0} Street", "{0}straße", "{0} улица", "Rue {0}"],
        ["{0} Lane", "{0}gasse", "{1} переулок", "Ruelle {0}"],
        ["{0} Road", "{0}weg", "{0} дорога", "Chemin {0}"],
        ["{0} Way", "{0}pfad", "{1} проезд", "Passage {0}"],
        ["{0} Row", "{0}zeile", "{0} линия", "Allée {0}"],
        ["{0} Walk", "{0}steig", "{0} аллея", "Promenade {0}"],
    ];

    /// <summary>
    /// Only the Russian pattern is formatted with two words, so {1} in another language would throw
    /// while the type is being set up.
    /// </summary>
    private static readonly string[][] MainStreets =
    [
        ["{0} Avenue", "{0}allee", "{1} проспект", "Avenue {0}"],
        ["{0} Boulevard", "{0}ring", "{1} бульвар", "Boulevard {0}"],
        ["{0} Parade", "{0}damm", "{0} эспланада", "Cours {0}"],
    ];

    /// <summary>
    /// Static fields are set in the order they are written, so these two must stay below Words and
    /// the patterns, which All reads. Thirty words give 180 small names and 90 main ones.
    /// </summary>
    private static readonly KeyValuePair<string, object>[][] Small = All(SmallStreets);
    private static readonly KeyValuePair<string, object>[][] Main = All(MainStreets);

    /// <summary>The name of a street as properties, one for each language.</summary>
    public static KeyValuePair<string, object>[] Street(long street, bool isMain)
    {
        var names = isMain ? Main : Small;
        // The array handed out is the stored one, shared by all streets of that name, so callers
        // must not change it.
        return names[StableHash.Of(street, 900) % (uint)names.Length];
    }

    /// <summary>
    /// Patterns have four columns but words have five, because Russian takes two; that is why
    /// French is pattern 3 but word 4. Fox with the second small pattern gives "Fox Lane",
    /// "Fuchsgasse", "Лисий переулок" and "Ruelle du Renard".
    /// </summary>
    private static KeyValuePair<string, object>[][] All(string[][] patterns) =>
    [
        .. from word in Words
           from pattern in patterns
           select new KeyValuePair<string, object>[]
           {
               new("name", string.Format(null, pattern[0], word[0])),
               new("name:de", string.Format(null, pattern[1], word[1])),
               new("name:ru", string.Format(null, pattern[2], word[2], word[3])),
               new("name:fr", string.Format(null, pattern[3], word[4])),
           },
    ];
}
