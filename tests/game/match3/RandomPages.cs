/*
 * Turns a seed into a random match-3 page that passes the level check, and into the matching set
 * of player extras. Each attempt first lays an object layer of free "RANDOM" cells, then cuts
 * holes, sets pieces, adds covers, ground and sometimes a rope, and last the drops, worm hole and
 * targets. The later steps read what the earlier ones wrote into that layer, so their order
 * matters. Cells are stored row by row, at x + y * width. The element tables must be loaded first,
 * because sizes and layers are looked up there.
 */
namespace Orvane.Game.Tests;

/// <summary>Pages with a random mix of everything that can stand on a board, each within the rules for level files.</summary>
internal static class RandomPages
{
    /// <summary>
    /// The order counts: a page drops the first four to six of these, and its colour target is
    /// picked from the first four, so the target colour is among the drops.
    /// </summary>
    private static readonly string[] colours = ["NORMAL_A", "NORMAL_B", "NORMAL_C", "NORMAL_D", "NORMAL_E", "NORMAL_F"];

    // What generators may drop beside the colours.
    private static readonly string[] drops =
    [
        "LINE_H", "LINE_V", "BOMB", "COLOR_ERASE", "SQUARE_ERASE", "ENERGYBOMB_A", "ENERGYBOMB_C", "ENERGYBOMB_F", "COIN", "BALLOON", "BALL",
        "HANOI_L1", "HANOI_L3", "TIRE", "TIRE_L2", "JEWELRY_BOX2", "JAM_BAG1", "JAM_BAG2", "MATCH_BOMB", "SPREAD_SAND_JAR1", "HONEY_JAR", "JELLY_L1", "JELLY_L2",
    ];

    /// <summary>
    /// Each name must parse as a ZElementName and have a table row, or placing it throws.
    /// </summary>
    private static readonly string[] pieces =
    [
        "NORMAL_A", "NORMAL_B", "LINE_H", "LINE_V", "BOMB", "COLOR_ERASE", "SQUARE_ERASE", "ENERGYBOMB_B", "ENERGYBOMB_D", "ENERGYBOMB_E",
        "BALLOON", "BALL", "COIN", "TIRE", "TIRE_L2", "HANOI_L1", "HANOI_L2", "HANOI_L3", "STONE_L1", "STONE_L2", "BULB_1", "BULB_2", "DIAMOND",
        "COLLECTION1", "COLLECTION2", "COLLECTION3", "BREAD_MACHINE", "COLLECTION1_GEN1", "COLLECTION1_GEN2", "COLLECTION2_GEN1",
        "COLLECTION2_GEN2", "COLLECTION3_GEN1", "COLLECTION3_GEN2", "DISH", "RAINBOW_CAKE", "GIFT_BOX1", "GIFT_BOX2", "GIFT_BOX3", "STATUE_1", "STATUE_2", "STATUE_3",
        "JAM_BAG1", "JAM_BAG2", "JAM_BAG3", "ICEBERG", "BUBBLE_MACHINE", "JEWELRY_BOX1", "JEWELRY_BOX2", "SHELL1", "SHELL2", "SHELL3",
        "SPREAD_SAND_JAR1", "SPREAD_SAND_JAR2", "MATCH_BOMB", "MOUSE_HOLE", "HONEY_JAR", "GADFLY_1", "GADFLY_4",
    ];

    /// <summary>
    /// The layer of each cover comes from its table row, so several of these may share a layer and
    /// overwrite one another there.
    /// </summary>
    private static readonly string[] covers =
    [
        "JELLY_L1", "JELLY_L2", "JELLY_L3", "HONEY", "CIRRUS_L1", "CIRRUS_L2", "CIRRUS_L3", "WOOD_1", "WOOD_2", "WOOD_3", "WOOD_4",
        "COLOR_BOX1", "COLOR_BOX2", "COLOR_BOX3", "ICE_1", "ICE_2", "BUBBLE", "FLAP",
    ];

    /// <summary>
    /// All of these go into the "SAND" layer, JAM included.
    /// </summary>
    private static readonly string[] grounds = ["SAND_L1", "SAND_L2", "SAND_L3", "SPREAD_SAND", "JAM"];

    /// <summary>The same seed gives the same page.</summary>
    public static ZEraseMapData Make(int seed)
    {
        // One generator serves all attempts. Seeding it anew inside the loop would draw the same
        // rejected page forever.
        var random = new Random(seed);
        while (true)
        {
            var page = Draw(random);
            if (ZLevelCheck.Faults(page).Count == 0)
                return page;
        }
    }

    /// <summary>What a player may bring along: the event item and some skills.</summary>
    public static ZEraseMapExtraData? Extra(ZEraseMapData page, int seed)
    {
        // A generator of its own keeps the extras independent of how many attempts the page took.
        var random = new Random(seed);
        if (random.Next(3) == 0)
            return null;
        var extra = new ZEraseMapExtraData(page, 100) { subscriptItemId = 111, subscriptPercent = 30, forceFirstSquare = random.Next(2) == 0 };
        // Each skill has a chance of one in three and a level from 1 to 4. The draw stands before
        // the test for None, so None uses up a number too; swapping the two would change what a
        // seed gives.
        extra.skillData.Init(Enum.GetValues<SkillType>().Where(skill => random.Next(3) == 0 && skill != SkillType.None)
            .ToDictionary(skill => skill, skill => Skill(skill, random.Next(1, 5))));
        if (random.Next(4) == 0)
            extra.OpenProtect(0.4f);
        return extra;
    }

    public static ZSkillBase Skill(SkillType skill, int level) => ZSkillBase.Create(ZTableManager.Instance.GetSkillByID(skill)!, level);

    private static ZEraseMapData Draw(Random random)
    {
        // Upper bounds are exclusive: widths run from 5 to 11, heights from 5 to 9, and the jam
        // bag limit from -1 to 3.
        var page = new ZEraseMapData
        {
            width = random.Next(5, 12),
            height = random.Next(5, 10),
            limit = random.Next(5, 30),
            mouseRefreshCount = random.Next(1, 4),
            jamBagCountLimit = random.Next(-1, 4),
        };
        page.itemBoosterConfig.normal = 1;
        var objects = Layer(page, "OBJECT", "RANDOM");
        Shape(objects, random);
        Fill(page, objects, random);
        Cover(page, objects, random);
        if (random.Next(4) == 0)
            TieRope(page, objects, random);
        // Must run before the targets: a coin level edits the first creator list, and the
        // collection target copies the generator positions.
        AddDrops(page, objects, random);
        AddWormHole(page, random);
        if (random.Next(8) == 0)
            MakeCoinLevel(page, random);
        else
            AddTargets(page, objects, random);
        return page;
    }

    /// <summary>
    /// Returns the page's own layer, so writes to it change the page. The kind only fills a layer
    /// that is new; a known one keeps its contents.
    /// </summary>
    private static ZEraseMapData.LayerData Layer(ZEraseMapData page, string name, string kind)
    {
        if (page.layers.Find(l => l.layer == name) is { } known)
            return known;
        var size = page.width * page.height;
        var layer = new ZEraseMapData.LayerData { layer = name, elements = [.. Enumerable.Repeat(kind, size)], eleParams = [.. Enumerable.Repeat<string?>("", size)] };
        page.layers.Add(layer);
        return layer;
    }

    /// <summary>
    /// Half of the pages stay full rectangles. The others get up to seven holes, fewer when a cell
    /// is hit twice.
    /// </summary>
    private static void Shape(ZEraseMapData.LayerData objects, Random random)
    {
        if (random.Next(2) == 0)
            return;
        for (var i = random.Next(1, 8); i > 0; i--)
            objects.elements[random.Next(objects.elements.Count)] = random.Next(3) == 0 ? "AIR" : "NULL";
    }

    private static void Fill(ZEraseMapData page, ZEraseMapData.LayerData objects, Random random)
    {
        // A few kinds in numbers meet each other more often than many kinds in ones.
        var kinds = Enumerable.Range(0, random.Next(0, 6)).Select(_ => pieces[random.Next(pieces.Length)]).ToArray();
        foreach (var kind in kinds)
        {
            for (var i = random.Next(1, 6); i > 0; i--)
                Put(page, objects, random.Next(page.width), random.Next(page.height), kind, random);
        }
    }

    /// <summary>
    /// Sets a piece with its smallest x and y at the given cell, or does nothing when it doesn't
    /// fit.
    /// </summary>
    private static void Put(ZEraseMapData page, ZEraseMapData.LayerData objects, int x, int y, string kind, Random random)
    {
        var row = ZTableManager.Instance.GetM3ElementByID(Enum.Parse<ZElementName>(kind))!;
        if (x + row.Width > page.width || y + row.Height > page.height)
            return;
        // A 2 by 2 piece at (3, 1) on a page 7 wide takes the cells 10, 11, 17 and 18.
        var cells = Enumerable.Range(0, row.Width * row.Height).Select(i => x + i % row.Width + (y + i / row.Width) * page.width).ToArray();
        // All cells are tested before the first is written, so a piece is never left half set or
        // laid over a hole or another piece.
        if (Array.Exists(cells, c => objects.elements[c] != "RANDOM"))
            return;
        foreach (var cell in cells)
        {
            objects.elements[cell] = kind;
            // The cake's number is even, from 2 to 126; the dish gets 1 to 4.
            objects.eleParams[cell] = kind switch
            {
                "DISH" => random.Next(1, 5).ToString(),
                "MOUSE_HOLE" => random.Next(2).ToString(),
                "RAINBOW_CAKE" => (random.Next(1, 64) * 2).ToString(),
                _ => "",
            };
        }
    }

    private static void Cover(ZEraseMapData page, ZEraseMapData.LayerData objects, Random random)
    {
        for (var i = random.Next(0, 4); i > 0; i--)
        {
            var kind = covers[random.Next(covers.Length)];
            var layer = Layer(page, ZTableManager.Instance.GetM3ElementByID(Enum.Parse<ZElementName>(kind))!.Layer.ToString(), "EMPTY");
            for (var n = random.Next(1, 12); n > 0; n--)
            {
                var cell = random.Next(objects.elements.Count);
                // Covers lie on free cells only, except that ICE_1 may also enclose a DIAMOND. A
                // refused cell isn't drawn again, so fewer covers than tries may result.
                if (objects.elements[cell] != "RANDOM" && (kind != "ICE_1" || objects.elements[cell] != "DIAMOND"))
                    continue;
                layer.elements[cell] = kind;
                // The parameter is written even when empty, so that a cover replacing another in
                // this layer doesn't inherit its value.
                layer.eleParams[cell] = kind == "FLAP" ? (random.Next(2) == 0).ToString() : kind.StartsWith("COLOR_BOX") ? random.Next(1, 7).ToString() : "";
            }
        }
        if (random.Next(2) == 0)
            return;
        var ground = Layer(page, "SAND", "EMPTY");
        var floor = grounds[random.Next(grounds.Length)];
        for (var n = random.Next(1, 20); n > 0; n--)
        {
            var cell = random.Next(objects.elements.Count);
            if (objects.elements[cell] is "RANDOM" or "EMPTY")
                ground.elements[cell] = floor;
        }
    }

    private static void TieRope(ZEraseMapData page, ZEraseMapData.LayerData objects, Random random)
    {
        var ropes = Layer(page, "ROPE", "EMPTY");
        var y = random.Next(page.height);
        // The start leaves room for at least two cells, and the length ends at the edge. On a page
        // 5 wide, a rope from x = 2 has two or three cells.
        var from = random.Next(page.width - 2);
        var cells = Enumerable.Range(from, random.Next(2, page.width - from + 1)).Select(x => new ZCoordinate(x, y)).ToList();
        if (cells.Exists(co => objects.elements[co.x + co.y * page.width] != "RANDOM"))
            return;
        // The head is the cell with the smallest x, so its kind is drawn just once for a rope.
        foreach (var co in cells)
            ropes.elements[co.x + co.y * page.width] = co == cells[0] ? random.Next(2) == 0 ? "ROPE_HEAD1" : "ROPE_HEAD2" : "ROPE_BODY";
        page.ropeList.Add(new() { ropeIndex = 1, color = random.Next(0, 7), ropeCells = cells });
    }

    private static void AddDrops(ZEraseMapData page, ZEraseMapData.LayerData objects, Random random)
    {
        var list = new ZEraseMapData.CreatorData { creatorType = (CreatorType)random.Next(2) };
        // Colours get 8 to 12 each and other kinds 1 to 3, so at least 32 in colours stands
        // against at most 9 in the rest.
        foreach (var colour in colours.Take(random.Next(4, 7)))
            list.elements.Add(new() { k = colour, v = random.Next(8, 13) });
        foreach (var kind in Enumerable.Range(0, random.Next(0, 4)).Select(_ => drops[random.Next(drops.Length)]).Distinct())
            list.elements.Add(new() { k = kind, v = random.Next(1, 4) });
        page.creators.Add(list);
        page.magicBoxCreator = new() { elements = [.. colours.Concat(["LINE_H", "BOMB", "COIN", "TIRE"]).Select(k => new ZEraseMapData.KeyValue { k = k, v = 1 })] };

        for (var x = 0; x < page.width; x++)
        {
            if (random.Next(10) == 0)
                continue;
            // Searches from the highest row down, so the generator sits on the column's first cell
            // that isn't a hole. A column of nothing but holes gets none.
            for (var y = page.height - 1; y >= 0; y--)
            {
                if (objects.elements[x + y * page.width] is "NULL" or "AIR")
                    continue;
                page.genPositions.Add(new() { x = x, y = y });
                break;
            }
        }
    }

    private static void AddWormHole(ZEraseMapData page, Random random)
    {
        if (random.Next(4) != 0)
            return;
        // The distance in x must exceed the rise in y from entry to exit. From (2, 1) to (2, 4)
        // gives 0 > 3 and is dropped; from (0, 4) to (5, 3) gives 5 > -1 and is kept. Two equal
        // cells give 0 > 0, so a hole never leads to itself.
        var from = new ZCoordinate(random.Next(page.width), random.Next(page.height));
        var to = new ZCoordinate(random.Next(page.width), random.Next(page.height));
        // What comes out must not fall back in.
        if (Math.Abs(from.x - to.x) > to.y - from.y)
            page.wormHole.Add(new() { from = from, to = to });
    }

    private static void MakeCoinLevel(ZEraseMapData page, Random random)
    {
        page.mode = ZMapMode.TIME;
        // Replaces the limit drawn with the page.
        page.limit = random.Next(10, 60);
        page.targets.Add(new() { name = nameof(ZLvTarget.COIN), count = 10 });
        // COIN may already be among the random drops; removing it first leaves a single entry with
        // a known value.
        page.creators[0].elements.RemoveAll(e => e.k == "COIN");
        page.creators[0].elements.Add(new() { k = "COIN", v = 5 });
    }

    private static void AddTargets(ZEraseMapData page, ZEraseMapData.LayerData objects, Random random)
    {
        // Some pages are won early, so that their clearing and bonus time are played too.
        page.targets.Add(new() { name = colours[random.Next(4)], count = random.Next(2) == 0 ? random.Next(5, 60) : 9999 });
        // Goes through all layers, so covers, ground and ropes can become targets as well. Fillers
        // such as "EMPTY" pass through here too and must parse as element names.
        foreach (var kind in page.layers.SelectMany(l => l.elements).Distinct())
        {
            var target = ZTargetHelper.GetTarget(Enum.Parse<ZElementName>(kind));
            // Several kinds can share one target, so a name already listed is skipped. COLLECTION
            // is left out because it is added below together with its own settings.
            if (target is ZLvTarget.NULL or ZLvTarget.COIN or ZLvTarget.HONEY or ZLvTarget.SPREAD_SAND or ZLvTarget.COLLECTION || random.Next(2) == 0
                || page.targets.Exists(t => t.name == target.ToString()))
                continue;
            page.targets.Add(new() { name = target.ToString(), count = random.Next(1, 30) });
        }
        if (random.Next(3) != 0)
            return;
        // Pieces may enter wherever the page has generators, and are collected in row 0, where the
        // cell index equals x. Columns with a hole in that row are left out.
        page.collectionTarget = new()
        {
            isTarget = true,
            min = random.Next(1, 4),
            total = random.Next(1, 10),
            elements = ["COLLECTION1", "COLLECTION2", "COLLECTION3"],
            genPos = [.. page.genPositions.Select(g => new ZCoordinate(g.x, g.y))],
            collectPos = [.. Enumerable.Range(0, page.width).Select(x => new ZCoordinate(x, 0)).Where(co => objects.elements[co.x] is not ("NULL" or "AIR"))],
        };
        page.targets.Add(new() { name = nameof(ZLvTarget.COLLECTION), count = random.Next(1, 6) });
    }
}
