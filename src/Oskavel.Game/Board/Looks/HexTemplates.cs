/*
 * Assembles the two kinds of tile, each with a classic and a contemporary body. Both kinds nest a
 * covers root in a visual holder, put the tile component on the root and its visual on the holder,
 * and link the two to each other. Tiles on the board also get tweens and effects for freezing,
 * thawing and activation, while sample tiles get their rarity glow and useless sign at once.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Rewards.Matching;

namespace Oskavel.Game.Board.Looks;

/// <summary>Tiles without their covers: on the board, and beside it.</summary>
public static class HexTemplates
{
    public static readonly ITemplate<GameHex> Classic = OnBoard("Tile", TileBody.Classic);
    public static readonly ITemplate<GameHex> Contemporary = OnBoard("Stone tile", TileBody.Contemporary);
    public static readonly ITemplate<SampleHex> SampleClassic = BesideBoard("Sample tile", TileBody.Classic);
    public static readonly ITemplate<SampleHex> SampleContemporary = BesideBoard("Sample stone tile", TileBody.Contemporary);

    private static Template<GameHex> OnBoard(string name, Mesh body) => new Template<GameHex>(name, root =>
    {
        SceneObject holder = root.AddChild("Visual");
        SceneObject covers = AddCoversRoot(holder, body);
        // The tile is made before its visual, because both the visual's Hex and the tween that
        // refuses a turn need this instance.
        var hex = root.Add(new GameHex());
        hex.HexVisual = holder.Add(new GameHexVisual
        {
            Hex = hex,
            CoversRoot = covers,
            MovingDefaultHeight = 0.3f,
            MovingSmoothTime = 0.6f,
            MovingRange = (-0.05f, 0.05f),
            RotationDisableTween = covers.Add(new AuthoredTween("Refuse to turn", thing => RefuseToTurn(thing, hex))),
            DisableTilePlacedTween = covers.Add(new AuthoredTween("Thaw", Thaw)),
            RotationDisableUITextItem = FrozenTileText.Template,
            WaveIndicatorTemplate = CoverWaveMarker.Template,
            RotationBlockTemplate = Ice.Template,
            RotationDisablePlacedFx = TileEffects.IceBreaks,
            ActivationFx = TileEffects.Activate,
            ConvertFx = TileEffects.Convert,
            ProductionGrowthFx = TileEffects.ProductionGrows,
            DisabledFx = TileEffects.Disabled,
            RarityIndicatorTemplate = RarityGlow.Template,
            SuppliesIndicatorTemplate = SuppliesTemplate.Indicator,
        });
        return hex;
    });

    private static Template<SampleHex> BesideBoard(string name, Mesh body) => new Template<SampleHex>(name, root =>
    {
        SceneObject holder = root.AddChild("Visual");
        var hex = root.Add(new SampleHex
        {
            RarityIndicator = RarityGlow.AddTo(root.AddChild("Rarity")),
            UselessMarker = UselessSign.AddTo(root),
        });
        hex.HexVisual = holder.Add(new SampleHexVisual
        {
            Hex = hex,
            MatchingIndicatorTemplate = MatchingRewardLooks.Indicator,
            CoversRoot = AddCoversRoot(holder, body),
            WaveIndicatorTemplate = CoverWaveMarker.Template,
            RotationBlockTemplate = Ice.Template,
        });
        // The indicator was made in the tile's own initializer, before the variable was assigned,
        // so its link back can only be set here.
        hex.RarityIndicator!.Hex = hex;
        return hex;
    });

    private static SceneObject AddCoversRoot(SceneObject holder, Mesh body)
    {
        // The body hangs under the same root as the covers, so a tween on that root moves the
        // ground and all that stands on it together.
        SceneObject covers = holder.AddChild("Covers");
        covers.AddMesh(body, Surfaces.Solid);
        return covers;
    }

    /// <summary>
    /// Shakes about the vertical axis alone, with a strength of 12 degrees for 0.4 seconds. The
    /// visual is looked up when the shake ends, as it is not yet assigned while the template is
    /// being built; without a GameHexVisual the reset is skipped.
    /// </summary>
    private static Tween RefuseToTurn(SceneObject covers, GameHex hex) => covers
        .ShakeRotation(0.4f, new Vector3(0, 12, 0), vibrato: 18, randomness: 0)
        .OnComplete(() => (hex.HexVisual as GameHexVisual)?.ResetOnRotationDisableTweenComplete());

    /// <summary>
    /// Squashes the tile as it springs: the height is punched by -0.12 while both widths are
    /// punched by 0.06.
    /// </summary>
    private static Tween Thaw(SceneObject covers) =>
        covers.PunchScale(new Vector3(0.06f, -0.12f, 0.06f), 0.45f, vibrato: 8, elasticity: 0.6f);
}
