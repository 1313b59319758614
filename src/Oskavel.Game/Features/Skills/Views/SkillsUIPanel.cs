/*
 * Keeps one button for each skill in the manager's collection and stacks them in a fixed order.
 * OnWake makes buttons for the skills already there and then follows additions and clearing, and
 * each change ends in Arrange, which sets the places and the panel's size. Whether the column is
 * seen depends on the game state and the pending tile, and how bright it is depends on the current
 * lesson. These two effects use separate groups, so neither overwrites the other.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.Skills.Lessons;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.Skills.Views;

/// <summary>A column with a button for each skill of the level. It hides while a tile is being placed.</summary>
public sealed class SkillsUIPanel : UIElementBase
{
    /// <summary>
    /// The distance from one button's bottom to the next: 80 + 12 = 92.
    /// </summary>
    private const float Pitch = SkillButtonBase.Side + 12;

    /// <summary>From the bottom up, in the order in which the player gets them.</summary>
    private static readonly SkillTypes[] Places = [SkillTypes.Hint, SkillTypes.Eraser, SkillTypes.Stash, SkillTypes.Chameleon];

    private readonly Dictionary<SkillTypes, SkillButtonBase> _skillButtons = [];
    private UiNode _root = null!;
    private UiNode _visualRoot = null!;
    private Group _visibility = null!;
    [Peer] private SkillsManager _skillsManager = null!;

    /// <summary>Null for a skill that the player doesn't have.</summary>
    public SkillButtonBase? GetSkillButton(SkillTypes type) => _skillButtons.GetValueOrDefault(type);

    protected override void Build(UiNode root)
    {
        _root = root;
        _root.SizeDelta = Vector2.Zero;
        UiNode all = root.AddChild("Visibility").Fill();
        _visibility = all.Add<Group>();
        _visualRoot = all.AddChild("Skills").Fill();
    }

    protected override void OnWake()
    {
        base.OnWake();
        World world = Runtime.Current.World;
        // Skills that were added before the panel woke get their buttons here, and the
        // subscription below covers later ones.
        foreach (SkillBase skill in _skillsManager.Skills.Values)
            CreateButton(skill);
        _skillsManager.Skills.Added.Subscribe(added => CreateButton(added.Value)).AddTo(_compositeDisposable);
        _skillsManager.Skills.Cleared.Subscribe(_ => RemoveAllButtons()).AddTo(_compositeDisposable);
        // With no current hex the pending tile is null, which IsShownWith accepts, so the game
        // state alone decides then.
        world.Require<GameManager>().GameState
            .CombineLatest(world.Require<GridBehaviour>().CurrentGameHex, static (state, hex) => state == GameStates.Game && IsShownWith(hex?.HexCoverData))
            .Subscribe(isShown => _visibility.Show(isShown))
            .AddTo(_compositeDisposable);

        // The buttons take no presses during the lessons of other features.
        var group = _visualRoot.Add<Group>();
        world.Require<TutorialController>(includeInactive: true).CurrentStep
            .Subscribe(step => group.Alpha = step is null or SkillTutorialStep ? 1 : 0.5f)
            .AddTo(_compositeDisposable);
    }

    private static bool IsShownWith(HexCoverData? pending)
    {
        if (pending == null)
            return true;

        QuendleGameConfig remote = QuendleExt.GetQuendleGameConfig();
        bool isSuperPart = pending.TileType == CoverRarityTypes.SuperPart;
        // With the advanced gallery in use, only a SuperPart tile leaves the buttons visible while
        // it is pending. Otherwise a SuperPart hides them, and so does any other tile once the
        // remote setting is above 0.
        return AdvancedGalleryConfig.IsInUse ? isSuperPart : remote.game_eraser_hide_whel_placing <= 0 && !isSuperPart;
    }

    private void CreateButton(SkillBase skill)
    {
        SkillButtonBase button = skill switch
        {
            EraserSkill => new UITemplate<EraserSkillButton>().Create(_visualRoot),
            HintSkill => new UITemplate<HintSkillButton>().Create(_visualRoot),
            StashSkill => new UITemplate<StashSkillButton>().Create(_visualRoot),
            _ => new UITemplate<SimpleSkillButton>().Create(_visualRoot),
        };
        button.Init(_skillsManager, skill);
        // Add throws if the type already has a button, so the collection has to be cleared before
        // the same skill is added again.
        _skillButtons.Add(skill.GetSkillType(), button);
        Arrange();
    }

    private void RemoveAllButtons()
    {
        foreach (SkillButtonBase button in _skillButtons.Values)
            button.Object.Destroy();
        // The entries must go before Arrange runs, or it would place destroyed buttons. With none
        // left the panel shrinks to zero.
        _skillButtons.Clear();
        Arrange();
    }

    private void Arrange()
    {
        int count = 0;
        // Types without a button give null, which OfType drops before the count goes up, so no gap
        // is left. With only Hint and Stash, they stand at 0 and 92.
        foreach (SkillButtonBase button in Places.Select(GetSkillButton).OfType<SkillButtonBase>())
            ((UiNode)button.Object).At(Align.Bottom, new Vector2(SkillButtonBase.Side), new Vector2(0, Pitch * count++));
        // The topmost button needs no gap above it: three buttons take 92 * 2 + 80 = 264.
        _root.SizeDelta = count == 0 ? Vector2.Zero : new Vector2(SkillButtonBase.Side, Pitch * (count - 1) + SkillButtonBase.Side);
    }
}
