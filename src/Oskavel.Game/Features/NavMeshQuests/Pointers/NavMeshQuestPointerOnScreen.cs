/*
 * Draws a counter tag over an actor that is in view, with a disc that shows the cover it asks for.
 * Build makes the widgets with a placeholder icon, and Init fills them for one actor, so Build has
 * to run first. After that two subscriptions drive the pointer: the hand's tile switches the disc,
 * and each completed target leads to a new count.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Pointers;

/// <summary>Stands over an actor and counts the targets that it has reached. It asks for its cover when the current tile has it, as the targets do.</summary>
public sealed class NavMeshQuestPointerOnScreen() : NavMeshQuestPointerBase(DisplayTypes.OnScreen)
{
    private const float Width = 104, IconSide = 32;

    private Label _textCounter = null!;
    private Image _targetIcon = null!;
    private UiNode _sign = null!;
    private Image _cover = null!;

    public void Init(NavMeshQuestActor actor, NavMeshQuestActorHex actorHex)
    {
        Follow(actor.Object, actorHex.HexCoord);
        _targetIcon.Sprite = Sprites.Get(IconsOf(actorHex.CoverType).GoalSprite);
        BiomeTypes biome = Runtime.Current.World.Require<GameManager>().Session.Value?.Biome.Value ?? BiomeTypes.Standard;
        _cover.Sprite = ConfigAssets.Get<CoverTypesConfig>().GetSprite(biome, actorHex.CoverType);
        // Only the disc depends on the hand here; the tag itself stays as long as targets are
        // open.
        HandHas(actorHex.CoverType).Subscribe(_sign.SetActive).AddTo(_compositeDisposable);
        Model.OnTargetCompletedAsObservable.Subscribe(_ => Count(actorHex.CoverType)).AddTo(_compositeDisposable);
        // Sets the text and IsWanted at once, without waiting for the next completed target.
        Count(actorHex.CoverType);
    }

    protected override void Build(UiNode root)
    {
        _textCounter = AddTag(Theme.Current.Panel.Color, Width, lift: 30);
        VisualRoot.SizeDelta = new Vector2(Width);
        _textCounter.Color = Theme.Current.Ink;
        // The first inset is 32 + 12 = 44, which keeps the text clear of the icon.
        _textCounter.Node.Fill(new Insets(IconSide + 12, 2, 10, 2));
        var tag = (UiNode)_textCounter.Node.Parent!;
        _targetIcon = tag.AddIcon("question", IconSide);
        _targetIcon.Node.AnchoredPosition = new Vector2(-27, 0);
        _sign = tag.AddDisc("Asks for", 46, Color.Parse("F0B13C"), shadow: 8).Node;
        _sign.AnchoredPosition = new Vector2(54, 24);
        _cover = _sign.AddDisc("Face", 40, Theme.Current.Panel.Color).Node.AddIcon("question", 30);
    }

    private void Count(CoverTypes cover)
    {
        List<NavMeshQuestTargetHex> targets = Model.GetTargetsForCoverType(cover);
        int reached = targets.Count(static target => target.Reached);
        _textCounter.Text = $"{reached}/{targets.Count}";
        // At 2/3 the pointer is still wanted, at 3/3 no longer. A cover without targets gives 0 <
        // 0, so it is not wanted either.
        IsWanted = reached < targets.Count;
    }
}
