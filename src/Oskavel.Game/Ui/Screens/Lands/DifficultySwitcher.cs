using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Ui.Screens.Lands;

public sealed class DifficultySwitcher : ChoiceSwitcher<DifficultyTypes>
{
    protected override ReadOnlyReactiveValue<DifficultyTypes> Chosen => Locations.Difficulty;

    public static void AddTo(UiNode parent)
    {
        UiNode row = parent.AddChild("Difficulty");
        (Button prev, Button next, Label label) = AddParts(row);
        row.Add(new DifficultySwitcher { PrevButton = prev, NextButton = next, Label = label });
    }

    protected override void Choose(DifficultyTypes choice) => Locations.SetDifficulty(choice);
}
