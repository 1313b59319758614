/*
 * Contributes the newcomers' lessons, the two popups of the picture book and the bot's answer to
 * one of them. GameScene gathers the steps of its features into the tutorial layer, in the order
 * listed, and the bot moves into one sequence for a bot.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features;
using Oskavel.Game.Tutorial.Book;
using Oskavel.Game.Tutorial.Steps;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tutorial;

/// <summary>What every newcomer is shown: from the first tile to the start of the next level.</summary>
public sealed class FirstLessonsFeature : Feature
{
    /// <summary>
    /// The first step fixes the opening tiles, one inner list per tile. The pieces of a tile share
    /// its sides without overlap: 111001 and 000110 together fill all six. The confirming step
    /// refers to the click step by its type name, and nameof keeps the two in line when the class
    /// is renamed.
    /// </summary>
    public override IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps =>
    [
        StepTemplate.Of(static () => new ClickOnWorldPosTutorialStep
        {
            CellGridPos = HexCoord.Zero,

            // Few sides of the second tile fit the first, so it nearly always has to be turned.
            PredefinedHexes =
            [
                [Piece(CoverTypes.Forest, "111111")],
                [Piece(CoverTypes.Field, "111001"), Piece(CoverTypes.Forest, "000110")],
                [Piece(CoverTypes.Forest, "111000"), Piece(CoverTypes.Field, "000111")],
            ],
        }),
        StepTemplate.Of(static () => new ConfirmTilePlacementTutorialStep { AutoCompleteSteps = [nameof(ClickOnWorldPosTutorialStep)] }),
        StepTemplate.Of<RotateHexTutorialStep>(),
        StepTemplate.Of(static () => new ShowTilesTutorialStep { TurnToStartStep = 1 }),
        StepTemplate.Of<GetFirstRewardTutorialStep>(),
        StepTemplate.Of<SaveInfoTutorialStep>(),
        StepTemplate.Of<ZoomTutorialStep>(),
        StepTemplate.Of<NextLevelTutorialStep>(),
        StepTemplate.Of<LocationsButtonTutorialStep>(),
        StepTemplate.Of<StartNextLevelTutorialStep>(),
    ];

    /// <summary>
    /// The skin is not consulted, so each set gets the same two popups.
    /// </summary>
    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [new UITemplate<TutorialPopup>(), new UITemplate<HelpPopup>()];

    /// <summary>
    /// Makes a new answer on each call, so bots do not share one.
    /// </summary>
    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new BotAnswers(PopupAnswer.Closing<TutorialPopup>())];

    /// <summary>
    /// The pattern has one digit for each of the six sides, with 1 where this cover lies.
    /// </summary>
    private static PredefinedHexData Piece(CoverTypes cover, string pattern) => new() { CoverType = cover, Pattern = pattern };
}
