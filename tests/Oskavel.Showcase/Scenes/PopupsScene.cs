/*
 * Opens popups over the game and sends the gems they give to a counter. Build loads the game's
 * usual contents, registers the two popup types with the world's PopupManager and then lays a demo
 * screen over it. The screen's buttons open a question or queue three gifts. Each gift popup
 * returns its number of gems when it is closed, and GiveAsync passes that number to the
 * MovingPointsController, which calls Count as the points arrive.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Screens;

namespace Oskavel.Showcase.Scenes;

/// <summary>
/// Popups over the first level: one that asks, gifts that wait their turn, and the gems of each gift on their way to the
/// counter. The status bar makes room for them.
/// </summary>
public sealed class PopupsScene : IShowcaseScene
{
    public string Name => "Popups";

    public void Build(Runtime runtime)
    {
        runtime.World.Define(Name, GameScene.Contents);
        runtime.World.Load(Name);

        World world = runtime.World;
        PopupManager popups = world.Require<PopupManager>();
        // The popups have to be registered before the demo screen's buttons ask for them by type.
        popups.RegisterPopup(new UITemplate<GiftPopup>());
        popups.RegisterPopup(new UITemplate<QuestionPopup>());
        UICanvas.Template("Demo", new UITemplate<DemoScreen>()).Create().SetUp(world.Require<UIManager>().Camera);
    }

    private sealed class DemoScreen : ScreenBase
    {
        private PopupManager _popups = null!;
        private MovingPointsController _points = null!;
        private Label _gems = null!;
        /// <summary>
        /// Holds the sum itself; the label only shows it, because its text also contains the sprite
        /// tag.
        /// </summary>
        private int _count = 250;

        public DemoScreen() => ShowOnGameStates = [GameStates.Game];

        protected override void Build(UiNode root)
        {
            UiNode counter = root.AddPanel(Theme.Current.Knob).Node.At(Align.TopLeft, new Vector2(160, 64), new Vector2(24, -24));
            _gems = counter.AddText("", Theme.Current.Heading);
            _gems.Node.Fill();
            // Makes this panel the goal of the Hard points sent by GiveAsync.
            counter.Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Hard });

            UiNode buttons = root.AddChild("Buttons").AlongBottom(80, above: 28);
            buttons.Add<RowLayout>(row => (row.Spacing, row.Align) = (20, Align.Center));
            ButtonStyle style = Theme.Current.Button with { Size = new Vector2(200, 80) };
            buttons.AddButton("Ask", Ask, style);
            // The handler doesn't wait for the task, so the button returns at once and another
            // press queues three more gifts.
            buttons.AddButton("Three gifts", () => _ = GiveAsync(), style);
        }

        protected override void OnWake()
        {
            base.OnWake();
            _popups = Runtime.Current.World.Require<PopupManager>();
            _points = Runtime.Current.World.Require<MovingPointsController>();
            // Adding 0 writes the starting sum into the empty label. It needs the label from
            // Build, so Build must have run by now.
            Count(0);
        }

        /// <summary>
        /// Only shows the question. The answer comes back as the popup's result, which nothing here
        /// reads.
        /// </summary>
        private void Ask() => _popups.OpenWithDataAndResult<QuestionPopup, string, bool>(
            "Every house along the river would be taken down, and its gems would be yours. Nobody can build it up again.");

        private async Task GiveAsync()
        {
            int[] gifts = [5, 20, 100];
            // ToArray queues all three popups before the first await. Without it Select would be
            // lazy, and the second gift would be queued only after the first was taken. The
            // results are then awaited in order: 5, 20, 100.
            foreach (Task<int> gift in gifts.Select(_popups.EnqueueOpenWithDataAndResult<GiftPopup, int, int>).ToArray())
                _points.CreateMovingPointsViewportPos(MovingPointTypes.Hard, await gift, new Vector2(0.5f), Count, null, pointsCount: 10);
        }

        /// <summary>
        /// Adds a share to the sum, rewrites the label and lets it pulse for 0.2 seconds.
        /// </summary>
        private void Count(int more)
        {
            _count += more;
            _gems.Text = $"<sprite name=gem> {_count}";
            _gems.Object.LocalScale = new Vector3(1.15f);
            _gems.Object.ScaleTo(1, 0.2f);
        }
    }

    private sealed class QuestionPopup : PopupWithDataAndResult<string, bool>
    {
        private Label _question = null!;

        /// <summary>
        /// Writes to a label that Build makes, so it may only be called after Build.
        /// </summary>
        public override void SetData(string data) => _question.Text = data;

        protected override void Build(UiNode root)
        {
            UiNode card = AddCard(root, "Clear the village?");
            _question = card.AddText("");
            UiNode buttons = card.AddChild("Buttons");
            buttons.Add<RowLayout>(row => row.Spacing = 20);
            // Keeping returns false and clearing returns true, and either one closes the popup.
            buttons.AddButton("Keep it", () => CloseWithResult(false));
            buttons.AddButton("Clear it", () => CloseWithResult(true), Theme.Current.QuietButton);
        }
    }

    private sealed class GiftPopup : PopupWithDataAndResult<int, int>
    {
        private Label _amount = null!;
        private int _gems;

        /// <summary>
        /// Keeps the number as well as showing it, since the button below returns it as the popup's
        /// result. Build must have run first, as it makes the label.
        /// </summary>
        public override void SetData(int data)
        {
            _gems = data;
            _amount.Text = $"{data} <sprite name=gem>";
        }

        protected override void Build(UiNode root)
        {
            UiNode card = AddCard(root, "A gift!", width: 420, closes: false);
            card.AddIcon("gift", 140);
            _amount = card.AddText("", Theme.Current.Heading);
            // Reads the field when pressed, not when built, so it returns the number from the
            // latest SetData.
            card.AddButton("Take it", () => CloseWithResult(_gems));
        }
    }
}
