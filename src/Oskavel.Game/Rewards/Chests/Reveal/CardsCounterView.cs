/*
 * Follows the reveal through three events of DropController and has no logic of its own for when
 * to appear. OnShowFinish fades the stack in, OnQueueOpen replaces the number, and OnHideStart
 * fades it out. It listens only while enabled, and each subscription in OnEnable has its
 * counterpart in OnDisable.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.Rewards.Chests.Reveal;

/// <summary>A small stack of cards beside the chest, with the number of cards that are still inside.</summary>
public sealed class CardsCounterView : Component
{
    private const float FadeSeconds = 0.25f;

    private readonly DropController _dropController;
    private readonly Label _cardsText;
    private readonly Group _group;
    private Tween? _fadeTween;

    public CardsCounterView(UiNode node, DropController dropController)
    {
        _dropController = dropController;
        _group = node.Add(new Group { Alpha = 0, BlocksInput = false });
        var shape = new PanelShape { Radius = 10, Shadow = 8 };
        node.AddPanel(new PanelStyle(shape, RevealLooks.Gold), "Lower card").Node.Fill().LocalEuler = new Vector3(0, 0, -12);
        node.AddPanel(Theme.Current.Panel with { Shape = shape }, "Upper card").Node.Fill();
        _cardsText = node.AddText("", Theme.Current.Heading);
        _cardsText.Node.Fill();
    }

    protected override void OnEnable()
    {
        _dropController.OnQueueOpen += RefreshCount;
        _dropController.OnShowFinish += PlayShow;
        _dropController.OnHideStart += PlayHide;
    }

    protected override void OnDisable()
    {
        _dropController.OnQueueOpen -= RefreshCount;
        _dropController.OnShowFinish -= PlayShow;
        _dropController.OnHideStart -= PlayHide;
        // The fade is stopped before the alpha is reset, since a running one could write over the
        // 0.
        _fadeTween?.Kill();
        _group.Alpha = 0;
    }

    /// <summary>
    /// The card being dealt has already left the queue, so a chest of three cards shows 2, 1 and 0.
    /// </summary>
    private void RefreshCount(int count) => _cardsText.Text = $"{count}";

    private void PlayShow() => FadeTo(1);

    private void PlayHide() => FadeTo(0);

    private void FadeTo(float alpha)
    {
        // A hide may come while the show is still fading. Without the Kill, two tweens would pull
        // the alpha both ways.
        _fadeTween?.Kill();
        _fadeTween = _group.FadeTo(alpha, FadeSeconds);
    }
}
