using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects.Lessons;
using Oskavel.Game.Features.BoardEffects.Throwing;
using Oskavel.Game.Features.BoardEffects.Views;
using Oskavel.Game.Flow;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.BoardEffects;

public sealed class BoardEffectsConfig : ToggleManagerConfigBase
{
    /// <summary>Tiles that join the hand are given a scheme from the list for their rarity.</summary>
    public bool EnableTileSchemes { get; set; } = true;

    /// <summary>Each entry is equally likely, so the empty ones set how often a tile stays plain.</summary>
    public List<TileScheme> CommonTileSchemes { get; set; } = [];

    /// <summary>For landmarks.</summary>
    public List<TileScheme> UniqTileSchemes { get; set; } = [];

    /// <summary>For workshops.</summary>
    public List<TileScheme> FactoryTileSchemes { get; set; } = [];

    /// <summary>Landmarks throw effects when they are placed. The remote setting wins over the authored one.</summary>
    public bool EnableUniqTileEffectsTrow { get => Remote?.game_feature_boardeffects_throwing_enabled.IsOn() ?? field; set; } = true;

    [JsonIgnore]
    public ThrowingConfig ThrowingConfig => ConfigAssets.Get<ThrowingConfig>();

    [JsonIgnore]
    public BoardEffectsMainViewConfig MainViewConfig => ConfigAssets.Get<BoardEffectsMainViewConfig>();

    /// <summary>The lessons that exist while the feature is on.</summary>
    [JsonIgnore]
    public IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps { get; set; } = BoardEffectLessons.Steps;

    public SoundPlacements CollectPinSound { get; set; } = SoundPlacements.BOARD_EFFECT_COLLECTED;

    /// <summary>Played when a thrown effect lands.</summary>
    public SoundPlacements PlacedEffectSound { get; set; } = SoundPlacements.BOARD_EFFECT_PlACED;

    /// <summary>Layouts kept by level id for authoring. The running game takes a level's effects from its layout.</summary>
    public List<LevelBinding> Levels { get; set; } = [];

    /// <summary>The first layout of a level that can be read, or null.</summary>
    public SaveData? GetLevelHexes(int levelId) => Levels
        .Where(binding => binding.LevelId == levelId)
        .Select(binding => Json.ReadOrDefault<SaveData>(binding.Json, $"The board effects of level {levelId}"))
        .FirstOrDefault(layout => layout != null);

    public sealed class TileScheme
    {
        public List<Hex> Hexes { get; set; } = [];
    }

    /// <param name="Json">The text of one <see cref="SaveData"/>.</param>
    public sealed record LevelBinding(int LevelId, string? Json);
}
