using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>
/// A pill that shows a perk for a moment and then lets its amount fly. When it is hidden before that, it hands the amount over at once.
/// </summary>
public abstract class TriggeredPerkView : UIElementBase
{
    private const int MaxPoints = 10;
    private const float ReadingTime = 1.4f;

    private readonly List<Flight> _waiting = [];
    private PerkMedal _medal = null!;
    private Label _amountText = null!;
    private Tween? _sequence;

    protected UiNode VisualRoot { get; private set; } = null!;

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(208, HudLooks.PillHeight);
        VisualRoot = root.AddPill("Triggered perk").Fill();
        _medal = PerkMedal.AddHexagon(VisualRoot, 84);
        _medal.Node.At(Align.Left, new Vector2(84), new Vector2(-14, 0));
        _amountText = VisualRoot.AddNumber(left: 72, right: 16);
        VisualRoot.SetActive(false);
    }

    protected override void OnDisable()
    {
        _sequence?.Kill();
        VisualRoot.SetActive(false);
        foreach (Flight flight in TakeWaiting())
            flight.Collect(flight.Amount);
    }

    /// <summary>A call during an announcement starts it again with the new text, and both amounts fly at its end.</summary>
    /// <param name="icon">The icon that "&lt;sprite index=0&gt;" shows in the text.</param>
    protected void Announce(PerkBase perk, string text, string icon, Flight flight)
    {
        if (!IsOn)
        {
            flight.Collect(flight.Amount);
            return;
        }

        _waiting.Add(flight);
        _medal.Show(perk.GetPerkType());
        (_amountText.Icons, _amountText.Text) = ([Sprites.Get(icon)], text);
        _sequence?.Kill();
        VisualRoot.LocalScale = Vector3.Zero;
        VisualRoot.SetActive(true);
        _sequence = new Sequence()
            .Append(VisualRoot.ScaleTo(1, 0.35f).Ease(Ease.OutBack))
            .AppendPause(ReadingTime)
            .Append(Launch)
            .Append(VisualRoot.ScaleTo(0, 0.4f).Ease(Ease.InBack))
            .OnComplete(() => VisualRoot.SetActive(false))
            .TiedTo(this);
    }

    private void Launch()
    {
        MovingPointsController points = Runtime.Current.World.Require<MovingPointsController>();
        Vector2 start = _uiManager!.UiWorldPosToViewPortPos(VisualRoot.Position);
        foreach ((MovingPointTypes type, SceneObject? target, int amount, Action<int> collect) in TakeWaiting())
        {
            points.CreateMovingPointsViewportPos(
                type, amount, start, target?.Position ?? points.GetTargetPos(type), collect, collectAllAction: null, Math.Min(amount, MaxPoints));
        }
    }

    private Flight[] TakeWaiting()
    {
        Flight[] flights = [.. _waiting];
        _waiting.Clear();
        return flights;
    }

    /// <param name="Target">Null for the counter of the type.</param>
    /// <param name="Collect">Called with each share that arrives.</param>
    protected sealed record Flight(MovingPointTypes Type, SceneObject? Target, int Amount, Action<int> Collect);
}
