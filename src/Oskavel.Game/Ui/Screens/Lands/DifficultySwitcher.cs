/*
 * Binds ChoiceSwitcher to the difficulty of a new endless land, which LocationsManager holds:
 * Choose writes it there, and Chosen brings it back to the display.
 */
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Ui.Screens.Lands;

public sealed class DifficultySwitcher : ChoiceSwitcher<DifficultyTypes>
{
    protected override ReadOnlyReactiveValue<DifficultyTypes> Chosen => Locations.Difficulty;

    /// <summary>
    /// Sorted by the enum's underlying values, not by name.
    /// </summary>
    protected override List<DifficultyTypes> Choices { get; } = [.. Enum.GetValues<DifficultyTypes>()];

    public static void AddTo(UiNode parent)
    {
        UiNode row = parent.AddChild("Difficulty");
        (Button prev, Button next, Label label) = AddParts(row);
        row.Add(new DifficultySwitcher { PrevButton = prev, NextButton = next, Label = label });
    }

    protected override void Choose(DifficultyTypes choice) => Locations.SetDifficulty(choice);

    /// <summary>
    /// The member's name is the localization key, so renaming one changes the key.
    /// </summary>
    protected override string NameKeyOf(DifficultyTypes choice) => choice.ToString().ToLowerInvariant();
}
