/*
 * Finds the player's friends with two questions to FriendsSource: who they are, and which of them
 * play the game. LoadFriends starts this after a manual sign-in; from then on TimeOutTick, called
 * once a second, acts on _state, and each answer sets the next state with its waiting time. A
 * failed question is asked again after 30 seconds without repeating the one before it. The result
 * is copied from _activeFriends to _serializedFriends, which is stored and which the Friends
 * property hands out.
 */
using ZJson;
using ZSocial;

namespace Orvane;

// Who of the player's friends plays the game too: asked after a sign-in, and again after a while when no answer can be had.
public sealed partial class ZSocialLogic
{
    /// <summary>
    /// The LOADING states wait for an answer, INIT and DONE rest, and the others act when their
    /// time is up.
    /// </summary>
    public enum SocialGameState
    {
        INIT = 0,
        START = 1,
        FB_FRIENDS_LOADING = 2,
        FB_FRIENDS_FAILED = 3,
        FB_FRIENDS_SUCCEEDED = 4,
        GAME_FRIENDS_LOADING = 5,
        GAME_FRIENDS_FAILED = 6,
        GAME_FRIENDS_SUCCEEDED = 7,
        DONE = 8,
    }

    private const int RetrySeconds = 30;

    private const string UserIdField = "_userId", SocialIdField = "_facebookId", UserNameField = "_userName", LevelField = "_level", CheatField = "_userCheatCount";

    /// <summary>Those of the last sign-in, also after the game was started anew.</summary>
    private readonly ZGameFriendsList _serializedFriends = new(true);

    /// <summary>Those of the present sign-in; an answer for an earlier one finds another list here.</summary>
    private ZGameFriendsList _activeFriends = new(false);

    private LoopedCallback? _updatePerSec;
    private SocialGameState _state;

    /// <summary>Seconds until the state acts; below 0 it waits for an answer, or has nothing more to do.</summary>
    private int _stateTimeOut = -1;

    private static IFriendsSource FriendsSource => ZSocialManager.Instance.friendsSource;

    private void LoadFriends()
    {
        ForgetFriends();
        // One timer serves repeated sign-ins. It runs on after DONE, where a time of -1 makes each
        // tick return at once.
        _updatePerSec ??= CommonUtils.Repeat(Object, 1, TimeOutTick);
        // Has to come after ForgetFriends, which sets INIT and would stop the run.
        SetSocialState(SocialGameState.START, 0);
    }

    private void ForgetFriends()
    {
        // A new list object makes answers still under way void: they compare the list they were
        // asked for with this one.
        _activeFriends = new(false);
        _serializedFriends.ClearCache();
        // Load empties the list in memory before it reads, and the stored text has just been
        // deleted, so the former friends are gone from both.
        _serializedFriends.Load();
        GetEventComp().NotifyProperty<SocialProps.Friends>();
        SetSocialState(SocialGameState.INIT, -1);
    }

    private void SetSocialState(SocialGameState state, int timeout)
    {
        (_state, _stateTimeOut) = (state, timeout);
        DEBUG_INFO("social_login", state.ToString());
    }

    private void TimeOutTick()
    {
        // A time of 0 becomes -1 and acts at the next tick; 30 counts down to 0 and acts at the
        // 30th. Below 0 nothing is counted.
        if (_stateTimeOut < 0 || --_stateTimeOut > 0)
            return;
        switch (_state)
        {
            case SocialGameState.START or SocialGameState.FB_FRIENDS_FAILED:
                FetchFriendsFromFB();
                break;
            case SocialGameState.FB_FRIENDS_SUCCEEDED or SocialGameState.GAME_FRIENDS_FAILED:
                FetchFriendsFromGame();
                break;
            case SocialGameState.GAME_FRIENDS_SUCCEEDED:
                SetSocialState(SocialGameState.DONE, -1);
                break;
        }
    }

    private void FetchFriendsFromFB()
    {
        SetSocialState(SocialGameState.FB_FRIENDS_LOADING, -1);
        var asked = _activeFriends;
        FriendsSource.FetchFriends(found =>
        {
            if (asked != _activeFriends)
                return;
            if (found is null)
            {
                SetSocialState(SocialGameState.FB_FRIENDS_FAILED, RetrySeconds);
                return;
            }
            asked.PopulateFriends(found);
            SetSocialState(SocialGameState.FB_FRIENDS_SUCCEEDED, 0);
        });
    }

    private void FetchFriendsFromGame()
    {
        // Set before asking: without friends or while offline the answer comes within the call,
        // and LOADING would then overwrite its state and wait forever.
        SetSocialState(SocialGameState.GAME_FRIENDS_LOADING, -1);
        var asked = _activeFriends;
        SetFriendsInfoRelatedToUserData(asked, (success, message) =>
        {
            if (asked != _activeFriends)
                return;
            Log.Info("social: " + message);
            if (!success)
            {
                SetSocialState(SocialGameState.GAME_FRIENDS_FAILED, RetrySeconds);
                return;
            }
            asked.fetched = true;
            // Copies and stores in one step. The notice follows, because the Friends property
            // hands out this very list.
            _serializedFriends.CopyFrom(asked);
            GetEventComp().NotifyProperty<SocialProps.Friends>();
            SetSocialState(SocialGameState.GAME_FRIENDS_SUCCEEDED, 0);
        });
    }

    /// <summary>Leaves those who play the game, with what is known of their game.</summary>
    private static void SetFriendsInfoRelatedToUserData(ZGameFriendsList list, Action<bool, string> callback)
    {
        // Having no friends counts as success, even offline: a failure would only repeat the
        // question every 30 seconds.
        if (list.friends.Count == 0)
        {
            callback(true, "no active friends");
            return;
        }
        if (ZGameRuntime.IsOffline)
        {
            callback(false, "user is offline");
            return;
        }
        string[] fields = [UserIdField, SocialIdField, UserNameField, LevelField, CheatField];
        FriendsSource.FetchPlayers([.. list.friends.Select(static friend => friend.id)], fields, players =>
        {
            if (players is null)
            {
                // The list is left untouched, so the next try asks for the same ids.
                callback(false, "the friends' games are not to be had");
                return;
            }
            var playing = new HashSet<ZGameFriendInfo>();
            foreach (var player in players)
            {
                if (list.GetFriend(player.TextOf(SocialIdField)) is not { } friend)
                    continue;
                friend.gameUserId = player.TextOf(UserIdField);
                friend.gameUserName = player.TextOf(UserNameField);
                friend.level = player.NumberOf(LevelField);
                friend.cheaterCount = player.NumberOf(CheatField);
                playing.Add(friend);
            }
            // If two of five friends were found, two stay. One whose cheaterCount is not 0 stays
            // as well for this run, but Save leaves him out.
            list.friends.RemoveAll(friend => !playing.Contains(friend));
            callback(true, $"{list.friends.Count} friends");
        });
    }
}
