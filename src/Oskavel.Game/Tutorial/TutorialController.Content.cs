/*
 * Builds authored tiles from the settings and creates the overlays that steps show.
 * GeneratePredefined looks up the pieces for the present moment in the config, then resolves each
 * one to a cover in the session's biome. The Create methods take their template from the skin in
 * use and attach the new overlay to the parent that a step passes in. The step keeps the overlay
 * and asks again only once it is gone.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial.Overlays;

namespace Oskavel.Game.Tutorial;

/// <summary>What the controller makes from its settings: the overlays of the skin in use, and authored tiles.</summary>
public sealed partial class TutorialController
{
    /// <summary>
    /// Read anew at each use, so a change of skin affects overlays made afterwards, not those a
    /// step already holds.
    /// </summary>
    private TutorialControllerConfig.PrefabsData Prefabs => Config.GetPrefabs(_uiManager.Config.GetUISetType());

    /// <summary>The tile that is authored for the player's progress and the number of tiles on the board and in the hand, or null.</summary>
    public HexCoverData? GeneratePredefined()
    {
        World world = Runtime.Current.World;
        // Board and hand are added up to give the turn: 3 tiles on the board and 2 in the hand ask
        // for the entry with Turn 5.
        int count = world.Require<GridBehaviour>().GameHexes.Count + world.Require<TilesHand>().Tiles.Count;
        if (Config.GetPredefinedHex(GameModel.Progress, count) is not { } pieces)
            return null;

        BiomeTypes biome = _gameManager.Session.Value?.Biome.Value ?? default;
        // An entry with an empty list still gives a tile, Solid and without elements; only a
        // missing entry gives null.
        CoverShapeTypes shape = pieces.Count > 0 ? CoverShapeTypes.TypeA : CoverShapeTypes.Solid;
        // OfType drops the nulls of pieces without a cover, so one failed piece leaves the rest of
        // the tile intact.
        return new HexCoverData(biome, CoverRarityTypes.Common, shape, [.. pieces.Select(CreatePiece).OfType<CoverElement>()]);

        CoverElement? CreatePiece(PredefinedHexData piece, int index)
        {
            byte pattern = BitArrayExt.ToByte(piece.Pattern);
            // The index counts authored pieces, so when the first finds no cover, the second is
            // still not requested as the base shape.
            Cover? cover = world.Require<CoversManager>()
                .GetCoverByPattern(biome, piece.CoverType, CoverRarityTypes.Common, pattern, 0, 0, shape, isBaseShape: index == 0)?.Prototype;
            if (cover == null)
            {
                Log.Error(
                    $"TileGenerator Error!! Can't GetCoverByPattern biomeType: {biome}, coverType: {piece.CoverType}, "
                    + $"rarity: {CoverRarityTypes.Common}, Pattern: {HexExt.PatternToString(pattern)}");
                return null;
            }

            // Only the rotation between the authored pattern and the cover's own is needed here;
            // it is stored beside the authored pattern.
            HexExt.IsPatternsMatch(pattern, cover.GetPattern(), out int rotation);
            return new CoverElement
            {
                BiomeType = biome,
                CoverType = piece.CoverType,
                Pattern = pattern,
                Rotation = rotation,
                CoverName = cover.GroupName,
                ShapeType = shape,
            };
        }
    }

    internal TutorialFinger CreateFinger(SceneObject parent) => Prefabs.FingerPrefab.Create(parent);

    internal TutorialFocus CreateFocusFade(SceneObject parent) => Prefabs.FocusPrefab.Create(parent);

    internal SkinnedTutorialBlackout CreateTutorialBlackout(SceneObject parent) => Prefabs.TutorialBlackout.Create(parent);

    internal AdvancedBlackout CreateAdvancedBlackout(SceneObject parent) => Prefabs.AdvancedBlackout.Create(parent);

    internal TutorialTextBox CreateTextBox(SceneObject parent) =>
        Prefabs.TutorialTextBoxPrefab.Create(parent, box => box.SetHeaderText(Prefabs.CharacterName));
}
