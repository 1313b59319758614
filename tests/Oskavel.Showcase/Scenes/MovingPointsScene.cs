/*
 * Sends moving points to counters and adds them up as they arrive. Build loads the game's usual
 * contents under this scene's name and then lays a demo screen over them, using the camera of the
 * UIManager found in that world. The screen makes one counter and one button for each
 * MovingPointTypes value. A press goes through Send to the MovingPointsController, which reports
 * back through a callback, and Count adds the reported share to the label.
 */
using System.Globalization;
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Screens;

namespace Oskavel.Showcase.Scenes;

/// <summary>All that can be earned, each with its counter. A button sends eight of its kind there, the first one some of each.</summary>
public sealed class MovingPointsScene : IShowcaseScene
{
    public string Name => "Moving points";

    public void Build(Runtime runtime)
    {
        runtime.World.Define(Name, GameScene.Contents);
        // The world has to be loaded before the next line can find its UIManager.
        runtime.World.Load(Name);
        UICanvas.Template("Demo", new UITemplate<DemoScreen>()).Create().SetUp(runtime.World.Require<UIManager>().Camera);
    }

    private sealed class DemoScreen : ScreenBase
    {
        private static readonly MovingPointTypes[] Types = Enum.GetValues<MovingPointTypes>();

        /// <summary>
        /// Filled in Build and read in the callbacks of Send, so each type needs an entry before
        /// its button can be pressed.
        /// </summary>
        private readonly Dictionary<MovingPointTypes, Label> _counters = [];
        private MovingPointsController _points = null!;

        public DemoScreen() => ShowOnGameStates = [GameStates.Game];

        protected override void Build(UiNode root)
        {
            UiNode counters = root.AddChild("Counters").At(Align.Top, new Vector2(660, 200), new Vector2(0, -110));
            // Five cells of 120 and four gaps of 12 take 648 of the 660 units. A sixth column
            // would not fit.
            counters.Add(new GridLayout { Columns = 5, CellSize = new Vector2(120, 72), Spacing = new Vector2(12) });
            foreach (MovingPointTypes type in Types)
            {
                UiNode counter = counters.AddPanel(Theme.Current.Knob).Node;
                // Marks the panel as the place where points of this type are headed.
                counter.Add(new MovingPointsTarget { MovingPointType = type });
                _counters[type] = counter.AddText("0", Theme.Current.Heading);
                _counters[type].Node.Fill();
            }

            UiNode buttons = root.AddChild("Buttons").At(Align.Bottom, new Vector2(660, 180), new Vector2(0, 24));
            // Six cells of 100 and five gaps of 12 fill the 660 exactly.
            buttons.Add(new GridLayout { Columns = 6, CellSize = new Vector2(100, 80), Spacing = new Vector2(12) });
            ButtonStyle style = Theme.Current.QuietButton with { Text = Theme.Current.QuietButton.Text with { Size = 18 }, Padding = new Insets(6) };
            buttons.AddButton("All", () => Array.ForEach(Types, type => Send(type, 2)), style with { Face = Theme.Current.Button.Face });
            foreach (MovingPointTypes type in Types)
                buttons.AddButton(type.ToString(), () => Send(type, 8), style);
        }

        protected override void OnWake()
        {
            base.OnWake();
            _points = Runtime.Current.World.Require<MovingPointsController>();
        }

        /// <summary>
        /// The amount goes in twice, as the sum and as the last argument. The counter is looked up
        /// only when a share arrives.
        /// </summary>
        private void Send(MovingPointTypes type, int amount) =>
            _points.CreateMovingPoints(type, amount, Vector3.Zero, share => Count(_counters[type], share), null, amount);

        /// <summary>
        /// The label itself holds the sum, so its text must stay a plain whole number that the
        /// invariant culture can read; it starts at "0".
        /// </summary>
        private static void Count(Label counter, int more)
        {
            counter.Text = (int.Parse(counter.Text, CultureInfo.InvariantCulture) + more).ToString(CultureInfo.InvariantCulture);
            // Jumps to 1.3 times the size and shrinks back within 0.2 seconds, so each arrival
            // shows as a pulse.
            counter.Object.LocalScale = new Vector3(1.3f);
            counter.Object.ScaleTo(1, 0.2f);
        }
    }
}
