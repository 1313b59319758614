/*
 * Builds the card of one offer once and refills it for each new offer. SetData clears what an
 * earlier pick left behind, MarkAsAdditional switches the mark and price for an advertisement, and
 * BonusUse turns the card into a taken one that stays in its place, dimmed. IsUsed links these: it
 * hides the selection frame of a taken card and decides the opacity when the check mark is done.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Bonuses.Views;

/// <summary>The card of one offered bonus in the Classic skin.</summary>
public sealed class BonusSelectionItemView : RadioButton
{
    private const float UsedAlpha = 0.5f;

    private readonly BonusFace _face;
    private readonly Group _group;
    private readonly UiNode _selectedRoot;
    private readonly UiNode _adsMark;
    private readonly Image _adsIcon;

    /// <summary>Builds the card on a node, to which the caller then adds it.</summary>
    public BonusSelectionItemView(UiNode node)
    {
        Theme theme = Theme.Current;
        node.SizeDelta = new Vector2(BonusFace.Width, BonusFace.Height);
        node.Add<Image>(theme.QuietButton.Face.WithRadius(theme.Card.Shape.Radius).ApplyTo); // Raised like a button, since a tap takes the gift.
        var button = node.Add<Button>();
        theme.ButtonMade?.Invoke(button);
        _group = node.Add<Group>();
        _face = new BonusFace(node, UISetTypes.Classic);
        _selectedRoot = node.AddBackground(new PanelStyle(theme.Card.Shape with { Ring = 5 }, theme.BrightAccent), "Selected").Fill();
        _adsMark = node.AddDisc("For an advertisement", 56, theme.BrightAccent).Node.At(Align.TopRight, new Vector2(56), new Vector2(-12, -40));
        _adsIcon = _adsMark.AddIcon("play", 28);
    }

    public bool IsUsed { get; private set; }

    /// <summary>
    /// Has to undo every effect of BonusUse and MarkAsAdditional, since the same card serves one
    /// offer after another.
    /// </summary>
    public void SetData(IBonusInfo bonus, BiomeTypes biomeType)
    {
        (IsUsed, _group.Alpha) = (false, 1);
        _face.Show(bonus, biomeType);
        MarkAsAdditional(false);
        OnUnselected();
    }

    public void BonusUse()
    {
        IsUsed = true;
        MarkAsAdditional(false);
        OnUnselected();
        // IsUsed is read again when the check mark is done, 0.35 seconds later. If SetData has
        // refilled the card by then, it stays opaque instead of being dimmed for a pick of the
        // earlier offer.
        _face.ShowReceived().OnComplete(() => _group.Alpha = IsUsed ? UsedAlpha : 1);
    }

    /// <summary>Shows whether it costs an advertisement.</summary>
    public void MarkAsAdditional(bool isAdditional)
    {
        Require<Button>().Price = isAdditional ? "Advertisement" : null;
        _adsMark.SetActive(isAdditional);
        if (!isAdditional)
            return;

        RewardedButtons.ShowMark(_adsMark, _adsIcon);
        // Starts from nothing at each call, so marking a card that is marked already plays the
        // growth again.
        _adsMark.LocalScale = Vector3.Zero;
        _adsMark.ScaleTo(1, 0.3f).Ease(Ease.OutBack).OnRealTime();
    }

    /// <summary>
    /// A taken card remains one of the radio buttons, so it can still be selected, but then it
    /// shows no frame.
    /// </summary>
    protected override void OnSelected() => _selectedRoot.SetActive(!IsUsed);

    protected override void OnUnselected() => _selectedRoot.SetActive(false);
}
