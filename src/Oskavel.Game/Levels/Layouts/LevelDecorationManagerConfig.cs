using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Levels.Layouts;

public sealed class LevelDecorationManagerConfig : ToggleManagerConfigBase
{
    private List<DecorationData>? _decorations;

    /// <summary>Holds the decorations that the developer tools offer by name, a JSON file each. A level's own is in its layout.</summary>
    public string Folder { get; set; } = "levels/decorations";

    /// <summary>Seconds that one tile falls.</summary>
    public float PredefineTileFallDuration { get; set; } = 1;

    /// <summary>Seconds in which all tiles have fallen.</summary>
    public float FallPhaseTotaleDuration { get; set; } = 2;

    /// <summary>Seconds from the end of the falls until the level begins.</summary>
    public float AfterPhaseDelay { get; set; } = 0.5f;

    /// <summary>Seconds from the end of the falls until the camera zooms back in.</summary>
    public float ZoomAfterPhaseDelay { get; set; } = 1;

    /// <summary>Seconds that each of the two zooms takes.</summary>
    public float ZoomDuration { get; set; } = 0.5f;

    /// <summary>A ninth of the zoom that shows a decoration, by its radius.</summary>
    [JsonConverter(typeof(AnimationCurveConverter))]
    public Curve ZoomBySizeCurve { get; set; } = Curve.Straight((0, 1), (1, 1));

    /// <summary>Whether a level with these covers can take the decoration's covers as they are.</summary>
    public static bool IsValidCoverTypes(IReadOnlyCollection<CoverTypes> sessionCovers, IEnumerable<CoverTypes> layoutCovers) =>
        layoutCovers.All(cover => IsValid(sessionCovers, cover));

    /// <summary>
    /// Replaces each cover that the level doesn't generate by a random one that it does and that the decoration doesn't use yet,
    /// or by <see cref="CoverTypes.None"/> when there is no such cover. Changes the decoration itself and returns it.
    /// </summary>
    public static DecorationData TryCorrectCoversOnDecorData(DecorationData decoration, IReadOnlyCollection<CoverTypes> validCovers)
    {
        List<CoverTypes> used = decoration.GetDecorDataCovers();
        if (IsValidCoverTypes(validCovers, used))
            return decoration;

        List<CoverTypes> spare = [.. validCovers.Except(used)];
        foreach (CoverTypes cover in used.Where(cover => !IsValid(validCovers, cover)))
            decoration.ChangeCoverTypeInHexes(cover, spare.RandomElement());
        return decoration;
    }

    /// <summary>Read once. A file that can't be read is logged and left out.</summary>
    public IReadOnlyList<DecorationData> GetDecorList() =>
        _decorations ??= [.. Runtime.Current.Content.List(Folder, "*.json").Select(Read).OfType<DecorationData>()];

    public float GetZoomBySize(float size) => ZoomBySizeCurve.At(size) * 9;

    private static bool IsValid(IReadOnlyCollection<CoverTypes> sessionCovers, CoverTypes cover) =>
        cover is CoverTypes.None or CoverTypes.Mystic or CoverTypes.Empty || sessionCovers.Contains(cover);

    private static DecorationData? Read(string file)
    {
        DecorationData? decoration = Runtime.Current.Content.ReadJson<DecorationData>(file);
        decoration?.Name = Path.GetFileNameWithoutExtension(file);
        return decoration;
    }
}
