/*
 * Holds the tutorial's settings: whether hints are on, the authored tiles, and the overlay
 * templates of each skin. The controller asks GetPrefabs for the set of the skin in use and
 * GetPredefinedHex for the pieces that fit a progress and a turn. The template sets are static, so
 * all configs share them, while the authored tiles belong to one config.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tutorial;

public sealed class TutorialControllerConfig : ToggleManagerConfigBase
{
    private static readonly PrefabsData PrefabsClassic = new(OverlayLooks.Classic);
    private static readonly PrefabsData PrefabsContemporary = new(OverlayLooks.Contemporary);

    /// <summary>Its opposite is stored as "HintsDisabled" at every start.</summary>
    public bool HintsEnabled { get; set; } = true;

    /// <summary>The tiles of <see cref="TutorialController.GeneratePredefined"/>.</summary>
    public List<PredefinedData> PredefinedHexes { get; set; } = [];

    /// <summary>
    /// A new skin needs its own set and a case here, or the first overlay requested under it
    /// throws.
    /// </summary>
    public PrefabsData GetPrefabs(UISetTypes skin) => skin switch
    {
        UISetTypes.Classic => PrefabsClassic,
        UISetTypes.Contemporary => PrefabsContemporary,
        _ => throw new ArgumentOutOfRangeException(nameof(skin), skin, "There are no overlays for this skin."),
    };

    /// <summary>The pieces of the first tile that is authored for this moment, or null.</summary>
    public List<PredefinedHexData>? GetPredefinedHex(int progress, int turn) =>
        PredefinedHexes.Find(tile => tile.Progress == progress && tile.Turn == turn)?.Data;

    /// <summary>The overlays of one skin.</summary>
    public sealed class PrefabsData(OverlayLooks looks)
    {
        /// <summary>
        /// Stored as a code and localized at each read of CharacterName, so a text box gets the
        /// name as it is when the box is created.
        /// </summary>
        public string CharacterLocalizationCode { get; init; } = "game_character_name";

        /// <summary>The header of every text box.</summary>
        public string CharacterName => Localization.LocalizeCode(CharacterLocalizationCode);

        /// <summary>
        /// The templates are made once with their set and reused for each overlay created from
        /// them.
        /// </summary>
        public ITemplate<TutorialFinger> FingerPrefab { get; } = TutorialFinger.Template(looks);

        public ITemplate<TutorialTextBox> TutorialTextBoxPrefab { get; } = TutorialTextBox.Template(looks);

        public ITemplate<TutorialFocus> FocusPrefab { get; } = TutorialFocus.Template(looks);

        public ITemplate<SkinnedTutorialBlackout> TutorialBlackout { get; } = SkinnedTutorialBlackout.Template(looks);

        /// <summary>
        /// The namespace is needed because the plain name would mean this property instead of the
        /// type.
        /// </summary>
        public ITemplate<AdvancedBlackout> AdvancedBlackout { get; } = Overlays.AdvancedBlackout.Template(looks);
    }
}
