/*
 * Starts the whole game as its entry point does, steps it until the game scene is there, and
 * checks that a tap on a popup's button reaches whoever waits for the result. The popup is a small
 * one of its own, which the constructor registers.
 */
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Ui.Framework;

public sealed class PopupTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly PopupManager _popups;

    public PopupTests()
    {
        OskavelGame.Start(_game.Runtime);
        while (_game.Runtime.World.Scene.Name != GameScene.Name)
            _game.Step();
        _game.Step();
        _popups = _game.Runtime.World.Find<PopupManager>()!;
        // The manager has to know the template before the popup can be opened by its type.
        _popups.RegisterPopup(new UITemplate<QuestionPopup>());
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public async Task A_popup_answers()
    {
        Task<bool> answer = _popups.OpenWithDataAndResult<QuestionPopup, string, bool>("Really?")!.WaitForResult();
        // Lets the popup finish opening before the tap; the second wait lets it close before the
        // answer is read.
        _game.Play(1f);
        _game.Tap("Yes");
        _game.Play(1f);
        answer.IsCompletedSuccessfully.ShouldBeTrue();
        (await answer).ShouldBeTrue();
    }

    public sealed class QuestionPopup : PopupWithDataAndResult<string, bool>
    {
        private Label _question = null!;

        protected override void Build(UiNode root)
        {
            UiNode card = AddCard(root, "Question");
            _question = card.AddText("");
            card.AddButton("Yes", () => CloseWithResult(true));
        }

        /// <summary>
        /// Needs the label that Build creates, so Build has to run first.
        /// </summary>
        public override void SetData(string data) => _question.Text = data;
    }
}
