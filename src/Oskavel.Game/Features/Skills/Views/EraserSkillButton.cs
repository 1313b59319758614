/*
 * Adds the eraser's active state to the common skill button. Init ties the ring to EraserState,
 * and the ring's own visibility then serves as the state that Use and Bounce read. The ring is
 * made in Build, which therefore has to run before Init.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Features.Skills.Views;

/// <summary>Has a red ring, and bounces now and then, while the player chooses the tile to erase. Another press ends that.</summary>
public sealed class EraserSkillButton : SkillButtonBase
{
    private const float BounceTweenPeriod = 3;

    private UiNode _erasingIsActiveRoot = null!;
    private AuthoredTween _bounceTween = null!;

    public override void Init(SkillsManager manager, SkillBase skill)
    {
        base.Init(manager, skill);
        ((EraserSkill)skill).EraserState.Subscribe(state => _erasingIsActiveRoot.SetActive(state == EraserStates.Active)).AddTo(_compositeDisposable);
        Runtime.Current.Timers.Every(BounceTweenPeriod, Bounce).AddTo(_compositeDisposable);
    }

    protected override void Build(UiNode root)
    {
        base.Build(root);
        // With an icon shape in the theme the radius is half the side, 80 / 2 = 40, which makes a
        // circle; without one it follows the quiet button's face.
        PanelShape shape = Theme.Current.IconButtonShape == null ? Theme.Current.QuietButton.Face.Shape : new PanelShape { Radius = Side / 2 };
        var ring = new PanelStyle(new PanelShape { Radius = shape.Radius + 5, Ring = 6 }, ContemporaryLooks.Berry);
        // The negative inset lets the ring stand out by 5 on each side, which matches the 5 added
        // to its radius, so 40 becomes 45.
        _erasingIsActiveRoot = Face.Node.AddBackground(ring, "Erasing").Fill(new Insets(-5));
        _bounceTween = VisualRoot.AddPulse();
    }

    protected override void Use()
    {
        if (_erasingIsActiveRoot.ActiveSelf)
            Runtime.Current.World.Require<GameManager>().CancelGameHexManipulation();
        else
            base.Use();
    }

    private void Bounce()
    {
        if (_erasingIsActiveRoot.IsActive)
            _bounceTween.Restart();
    }
}
