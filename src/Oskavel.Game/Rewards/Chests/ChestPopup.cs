/*
 * Plays the reveal of a drop that is already granted, card by card, and ends when the player
 * closes it. Build creates the chest handler and the drop controller, so it has to run before
 * SetData, which queues the cards. OnOpenStart then creates the chest for the stored placement and
 * gives it the controller's PlayNext as a callback. Taps and buttons only forward to the chest, to
 * the controller or to BackPressed. OnCloseComplete removes the chest and resets the controller.
 */
using System.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Chests.Reveal;
using Oskavel.Game.Rewards.Chests.Reveal.Stage;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Rewards.Chests;

/// <summary>Shows what was in a chest, over the whole screen. The player already owns all of it.</summary>
public sealed class ChestPopup : PopupWithDataAndResult<ChestPopUpData, bool>
{
    private const float FadeSeconds = 0.25f;

    private Group _group = null!;
    private DropController _dropController = null!;
    private Chest3dHandler _chest3dHandler = null!;
    private Button _skipButton = null!;
    private Button _closeButton = null!;
    private ChestPlacement _placement;

    public ChestPopup() => Prewarm = false;

    /// <summary>First to the end of the reveal, so that nobody misses what they got.</summary>
    protected internal override Button? WayOut => _skipButton.IsOn ? _skipButton : _closeButton;

    protected internal override bool OutlivesLevel => true;

    public override void SetData(ChestPopUpData data)
    {
        // The call that ends a showing also runs before anything is queued, so the new cards are
        // added only after it.
        _dropController.OnClose();
        // Kept in a field because OnOpenStart needs it later and is not handed the data.
        _placement = data.Placement;
        // Content is grouped by type and rarity, and the order of the sorted drop is kept. Things
        // are queued before resources.
        foreach (((GameContentTypes type, RarityType rarity), List<string> ids) in data.DropResult.Content)
        {
            // Each id is queued by itself, while a resource is queued once with its whole amount.
            // Two ids under one key and one resource of 50 make three calls.
            foreach (string id in ids)
                _dropController.EnqueueContent(type, rarity, id);
        }

        foreach ((GameResourceTypes type, int amount) in data.DropResult.Resources)
            _dropController.EnqueueResource(type, amount);
    }

    protected override void Build(UiNode root)
    {
        _group = root.Add<Group>();
        UiNode backdrop = root.AddChild("Backdrop");
        BackgroundColorSwitcher background = backdrop.Add(new BackgroundColorSwitcher(backdrop));
        // The lambda reads the field when the tap comes, because the handler is assigned only
        // further down. Without a chest the tap does nothing.
        AddTapArea(root, "Hurry", () => _chest3dHandler.Chest?.Hurry());

        UiNode stage = root.AddChild("Stage").At(Align.Center, new Vector2(500, 720));
        stage.Add<FillsRoom>();
        UiNode chest = stage.AddChild("Chest");
        _chest3dHandler = chest.Add(new Chest3dHandler(chest));
        UiNode cards = stage.AddChild("Cards").At(Align.Center, RevealLooks.CardSize, new Vector2(0, 72));
        UiNode counter = stage.AddChild("Cards left").At(Align.Center, new Vector2(52, 68), new Vector2(185, -255));

        UiNode final = root.AddChild("Room for all cards").Fill(new Insets(24) with { Top = 116, Bottom = 132 }).AddChild("All cards");
        Label caption = root.AddLightText(Localization.LocalizeCode("chests_you_got"), Theme.Current.Title with { Size = 54 });
        caption.Node.AlongTop(72, below: 36).Name = "Caption";

        // The controller doesn't exist yet, so this lambda and the skip button's must look up the
        // field on each tap. Passing the method itself would bind it to null here.
        Button open = AddTapArea(root, "Next card", () => _dropController.SkipDelay());
        _skipButton = root.AddButton(
            Localization.LocalizeCode("chests_skip"), () => _dropController.SkipAll(), Theme.Current.QuietButton with { Size = new Vector2(170, 64) });
        _skipButton.Node.At(Align.BottomRight, new Vector2(170, 64), new Vector2(-24, 24));
        _closeButton = root.AddButton(Localization.LocalizeCode("continue"), BackPressed);
        _closeButton.Node.At(Align.Bottom, new Vector2(340, 84), new Vector2(0, 32));

        // Created after the nodes and buttons, because it takes them all as its parts.
        _dropController = root.Add(new DropController
        {
            DropParent = cards,
            BgSwitcher = background,
            FinalLayout = final.Add(new FinalLayout(final)),
            YouGotText = caption,
            Chest3dHandler = _chest3dHandler,
            CloseButton = _closeButton,
            SkipButton = _skipButton,
            OpenButton = open,
        });
        // Comes last because the counter needs the finished controller.
        counter.Add(new CardsCounterView(counter, _dropController));
    }

    protected override void OnOpenStart()
    {
        base.OnOpenStart();
        _chest3dHandler.CreateChest(_placement, _dropController.PlayNext);
    }

    protected override void OnCloseComplete()
    {
        _chest3dHandler.RemoveChest();
        _dropController.OnClose();
        base.OnCloseComplete();
    }

    protected override async Task PlayOpenAnimation()
    {
        // A newly built group has not been faded out before, so the start value is set here and
        // not left to the last closing.
        _group.Alpha = 0;
        await _group.FadeTo(1, FadeSeconds).OnRealTime();
    }

    protected override async Task PlayCloseAnimation() => await _group.FadeTo(0, FadeSeconds).OnRealTime();

    /// <summary>Takes taps anywhere on the screen. It isn't seen, because buttons move under the mouse and when they are pressed.</summary>
    private Button AddTapArea(UiNode root, string name, Action action)
    {
        UiNode area = root.AddChild(name).Fill();
        area.Add<Image>().Alpha = 0;
        Button button = area.Add<Button>();
        // The subscription belongs to the popup's disposables, so callers may ignore the returned
        // button, as the "Hurry" area does.
        button.Clicked.Subscribe(_ => action()).AddTo(_compositeDisposable);
        return button;
    }
}
