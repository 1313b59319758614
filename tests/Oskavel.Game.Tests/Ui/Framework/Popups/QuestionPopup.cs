/*
 * Asks a question and returns true for Yes and false for No. Build makes the label that SetData
 * fills, so it has to run before the data arrives.
 */
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Ui.Framework.Popups;

public sealed class QuestionPopup : PopupWithDataAndResult<string, bool>
{
    private Label _question = null!;

    public override void SetData(string data) => _question.Text = data;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, "Question");
        _question = card.AddText("");
        card.AddButton("Yes", () => CloseWithResult(true));
        card.AddButton("No", () => CloseWithResult(false));
    }
}
