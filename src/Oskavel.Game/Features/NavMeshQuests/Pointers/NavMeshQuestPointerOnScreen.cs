using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Pointers;

/// <summary>Stands over an actor and counts the targets that it has reached. A heart says that the current tile can lengthen its way.</summary>
public sealed class NavMeshQuestPointerOnScreen() : NavMeshQuestPointerBase(DisplayTypes.OnScreen)
{
    private const float Width = 104, IconSide = 32;

    private Label _textCounter = null!;
    private Image _targetIcon = null!;
    private UiNode _emoji = null!;

    protected internal override float LookHeight => 30;

    public void Init(NavMeshQuestActor actor, NavMeshQuestActorHex actorHex)
    {
        Follow(actor.Object, actorHex.HexCoord);
        _targetIcon.Sprite = Sprites.Get(IconsOf(actorHex.CoverType).GoalSprite);
        HandHas(actorHex.CoverType).Subscribe(_emoji.SetActive).AddTo(_compositeDisposable);
        Model.OnTargetCompletedAsObservable.Subscribe(_ => Count(actorHex.CoverType)).AddTo(_compositeDisposable);
        Count(actorHex.CoverType);
    }

    protected override void Build(UiNode root)
    {
        _textCounter = AddTag(Theme.Current.Panel.Color, Width, LookHeight);
        VisualRoot.SizeDelta = new Vector2(Width);
        _textCounter.Color = Theme.Current.Ink;
        _textCounter.Node.Fill(new Insets(IconSide + 12, 2, 10, 2));
        var tag = (UiNode)_textCounter.Node.Parent!;
        _targetIcon = tag.AddIcon("question", IconSide);
        _targetIcon.Node.AnchoredPosition = new Vector2(-27, 0);
        _emoji = tag.AddIcon("heart", 28).Node;
        _emoji.AnchoredPosition = new Vector2(48, 19);
    }

    private void Count(CoverTypes cover)
    {
        List<NavMeshQuestTargetHex> targets = Model.GetTargetsForCoverType(cover);
        int reached = targets.Count(static target => target.Reached);
        _textCounter.Text = $"{reached}/{targets.Count}";
        IsWanted = reached < targets.Count;
    }
}
