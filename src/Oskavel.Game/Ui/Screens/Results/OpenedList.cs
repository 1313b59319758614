/*
 * Shows small tiles for the things a win has opened, two to a row. FindOpened gathers their looks
 * in display order: the biome, then the unlock keys, then the side levels that follow. Show turns
 * them into a list, hides the part if it is empty, and creates an UnlockImage for each.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using static Oskavel.Game.Flow.Save.UnlocksManagerConfig;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>Lists what a win has opened that gets no card of its own: a biome, parts of the game, and side levels.</summary>
public sealed class OpenedList : UIElementBase
{
    public static readonly ITemplate<OpenedList> Template = new UITemplate<OpenedList>();

    private const int ItemsInRow = 2;

    private UiNode _rows = null!;

    /// <summary>Hides itself when the list is empty, as it is for a level that had paid before this session.</summary>
    public void Show(Session session)
    {
        // Collected into a list because the count decides the visibility before the rows are
        // built, and the search should run just once.
        List<UnlockLook> opened = session.WasRewardReceived ? [] : [.. FindOpened(session.LevelType, session.Id)];
        Object.SetActive(opened.Count > 0);
        // Rows from an earlier result go first, or the new ones would be added below them.
        _rows.DestroyAllChildren(isImmediate: false);
        // Five looks give rows of two, two and one.
        foreach (UnlockLook[] looks in opened.Chunk(ItemsInRow))
        {
            UiNode row = _rows.AddRow("Row", spacing: 10);
            foreach (UnlockLook look in looks)
                UnlockImage.Template.Create(row).Init(look);
        }
    }

    protected override void Build(UiNode root)
    {
        root.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (6, Align.Top));
        root.AddCaption(Localization.LocalizeCode("result_opened"), ResultLooks.CaptionLine);
        _rows = root.AddChild("Rows");
        _rows.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (8, Align.Top));
    }

    private static IEnumerable<UnlockLook> FindOpened(LevelTypes levelType, int levelId)
    {
        World world = Runtime.Current.World;
        UnlocksManager unlocks = world.Require<UnlocksManager>();
        // Turns off the whole list, side levels included.
        if (!unlocks.Config.UIUnlocksEnabled)
            yield break;

        // A biome has no configured look, so one is put together here from a fixed icon and the
        // biome's name key.
        if (unlocks.TryGetLevelBiomeUnlock(levelType, levelId, out BiomeTypes biome))
            yield return new UnlockLook("map", ConfigAssets.Get<BiomesInfoConfig>().GetNameKey(biome), "opened_biome_tooltip");

        foreach (string key in unlocks.GetLevelUnlockKeys(levelType, levelId))
        {
            // A key without a look, or with one that is not in the game, is passed over, so not
            // every unlock key leads to a tile.
            if (unlocks.Config.KeyLooks.TryGetValue(key, out UnlockLook? look) && look.IsInGame)
                yield return look;
        }

        foreach (LevelTypes type in world.Require<LevelsManager>().Config.GetFollowingLevelTypes(levelType, levelId))
        {
            // Predefined levels count only while the decoration manager is enabled; other types
            // need no such check. A type without a configured look is left out as well.
            bool isOnMap = type != LevelTypes.Predefined || world.Require<LevelDecorationManager>().IsEnabled();
            if (isOnMap && unlocks.Config.SideLevelLooks.TryGetValue(type, out UnlockLook? look))
                yield return look;
        }
    }
}
