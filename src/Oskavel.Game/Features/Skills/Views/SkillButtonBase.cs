/*
 * Shows one skill's state and turns presses into using it, recharging it or moving a lesson on.
 * Build makes the picture and three marks in the same corner, and Init then binds them to the
 * skill, so Build must come first. ShowEmpty keeps the marks exclusive and stores the state that
 * Press later reads. Subclasses change what counts as empty, which number is shown and what a use
 * does by overriding the two Observe methods and Use.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.Skills.Lessons;
using Oskavel.Game.Monetization;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Features.Skills.Views;

/// <summary>A skill's picture with its charges. When the skill is empty, a press asks for a recharge instead of using it.</summary>
public abstract class SkillButtonBase : UIElementBase
{
    public const float Side = 80;

    private const float MarkSize = 34;

    private UiNode _chargesRoot = null!;
    private UiNode _adsIndicatorRoot = null!;
    private Image _adsIndicatorIcon = null!;
    private UiNode _plusIndicatorRoot = null!;
    private Label _chargesCountLabel = null!;
    private AuthoredTween _bounce = null!;
    private SkillsManager _skillsManager = null!;
    private SkillBase _skill = null!;
    /// <summary>
    /// The last value from ObserveIsEmpty. Press reads it rather than the charges, so a press
    /// agrees with what is shown even where a subclass has its own rule for empty.
    /// </summary>
    private bool _isEmpty;

    protected UiNode VisualRoot { get; private set; } = null!;

    protected Button Face { get; private set; } = null!;

    protected Image Icon { get; private set; } = null!;

    /// <summary>
    /// 99 gives "99", while 100 and more give "99+", which keeps the text to three characters.
    /// </summary>
    public static string GetChargesCountText(int charges) => charges >= 100 ? "99+" : $"{charges}";

    /// <summary>The middle of the button in the interface's world.</summary>
    public Vector3 GetUiPos() => VisualRoot.ToWorldPoint(new Vector3(VisualRoot.Rect.Center, 0));

    /// <summary>Does what a press on the empty button does.</summary>
    public void AutoplayOnlyGetSkillForAds() => Recharge();

    /// <summary>Overrides call the base first.</summary>
    public virtual void Init(SkillsManager manager, SkillBase skill)
    {
        (_skillsManager, _skill) = (manager, skill);
        Face.Object.Name = $"{skill.GetSkillType()} skill";
        Icon.Sprite = Sprites.Get(manager.Config.GetSkillConfig(skill.GetSkillType()).SkillSprite);
        ObserveShownCharges(skill).Subscribe(charges => _chargesCountLabel.Text = GetChargesCountText(charges)).AddTo(_compositeDisposable);
        // Pairwise needs two values, so the count at the start causes no bounce. Going from 0 to 1
        // does, going from 2 to 1 doesn't.
        skill.ChargesCount.Pairwise().Where(static counts => counts.Current > counts.Previous).Subscribe(_ => _bounce.Restart()).AddTo(_compositeDisposable);
        // Without DistinctUntilChanged a change from 3 charges to 2 would run ShowEmpty again, and
        // a repeated empty state would track the same offer twice.
        ObserveIsEmpty(skill).DistinctUntilChanged().Subscribe(ShowEmpty).AddTo(_compositeDisposable);
        Observable.Merge(
                GameModel.GetGameResourceParam(GameResourceTypes.SkipTicket, 0).AsUnitObservable(),
                GameModel.GetGameResourceState(GameResourceTypes.SkipTicket).AsUnitObservable())
            .Subscribe(_ => RewardedButtons.ShowMark(_adsIndicatorRoot, _adsIndicatorIcon)).AddTo(_compositeDisposable);
        // Hides the content and not the button's own object, so the button keeps its place in the
        // panel's column.
        Runtime.Current.World.Require<UIManager>().GetSkillVisibleStateReactive(skill.GetSkillType()).Subscribe(VisualRoot.SetActive).AddTo(_compositeDisposable);
    }

    /// <summary>Overrides call the base first.</summary>
    protected override void Build(UiNode root)
    {
        VisualRoot = root.AddChild("Visual").Fill();
        Face = VisualRoot.AddIconButton("hint", Press, Theme.Current.QuietButton with { Size = new Vector2(Side), IconSize = 48 });
        Face.Node.Fill();
        // Takes the last image under the face. Subclasses add theirs after this method has run, so
        // those can't be picked instead.
        Icon = Face.Object.GetAllInChildren<Image>()[^1];

        _chargesRoot = AddMark("Charges", ContemporaryLooks.Lake);
        _chargesCountLabel = _chargesRoot.AddText("", ContemporaryLooks.OnColor(Theme.Current.Small));
        _chargesCountLabel.Node.Fill(new Insets(3));
        (_chargesCountLabel.FitsRoom, _chargesCountLabel.Wraps) = (true, false);
        _bounce = _chargesRoot.AddPulse(0.4f);
        _adsIndicatorRoot = AddMark("For an advertisement", Theme.Current.BrightAccent);
        _adsIndicatorIcon = _adsIndicatorRoot.AddIcon("play", 18);
        _plusIndicatorRoot = AddMark("For sale", Theme.Current.BrightAccent);
        _plusIndicatorRoot.AddIcon("plus", 18);
    }

    /// <summary>Publishes whether the button offers a recharge.</summary>
    protected virtual Observable<bool> ObserveIsEmpty(SkillBase skill) => skill.ChargesCount.Select(static charges => charges < 1);

    /// <summary>Publishes the number on the button.</summary>
    protected virtual Observable<int> ObserveShownCharges(SkillBase skill) => skill.ChargesCount;

    protected virtual void Use() => _skill.Activate();

    /// <summary>
    /// A radius of half the size, 34 / 2 = 17, makes the mark round. Marks overlap at this one
    /// place, so ShowEmpty has to leave just one of them active.
    /// </summary>
    private UiNode AddMark(string name, Color color) =>
        VisualRoot.AddBackground(ContemporaryLooks.Enamel(color, MarkSize / 2), name).At(Align.BottomRight, new Vector2(MarkSize), new Vector2(8, -4));

    private void ShowEmpty(bool isEmpty)
    {
        // With charges only their number is seen. An empty skill shows the plus if charges are
        // global, or else the advertisement mark and the "Recharge" text.
        bool isGlobal = _skillsManager.Config.IsGlobal;
        _isEmpty = isEmpty;
        _chargesRoot.SetActive(!isEmpty);
        _adsIndicatorRoot.SetActive(isEmpty && !isGlobal);
        _plusIndicatorRoot.SetActive(isEmpty && isGlobal);
        Icon.Alpha = isEmpty ? 0.45f : 1;
        Face.Price = isEmpty && !isGlobal ? "Recharge" : null;
        // An empty hint with global charges is the one case that tracks no offer.
        if (isEmpty && !(isGlobal && _skill is HintSkill))
            AnalyticsManager.Instance.TrackRewardedOffer(_skill.GetEarnPlacementName());
    }

    private void Press()
    {
        var lessons = Runtime.Current.World.Require<TutorialController>(includeInactive: true);
        // The cast gives null for a lesson that isn't about skills, and null is not true, so such
        // a lesson takes the press as its "continue". A skill lesson lets the press through only
        // if it accepts presses on this skill.
        if (lessons.CurrentStep.Value is { } lesson && (lesson as SkillTutorialStep)?.TakesPressesOn(_skill.GetSkillType()) != true)
            lessons.ContinueMessage();
        else if (_isEmpty)
            Recharge();
        else
            Use();
    }

    private void Recharge()
    {
        // Global charges are offered in a popup, and a level's own charges for watching an
        // advertisement.
        if (_skillsManager.Config.IsGlobal)
            _skillsManager.OfferSkillWithPopup(_skill.GetSkillType());
        else
            _skill.ShowAdForReward();
    }
}
