-- Whole actions that many effects share. Each returns entries for the second argument of Effect.Trigger and its siblings:
-- Effect.Trigger({event = EVENT_FLIPPED}, aux.Destroys(nil, 0, LOCATION_MZONE)). Entries of the first argument win.

---------------------------------------------------------------- chosen when the effect resolves

-- An action that takes one card of the player's choice to another place. "take" does it, and returns the card.
-- As the first half of aux.Then it takes a card that leaves the second half possible, if there still is one.
local function chosen(category, fits, own, other, place, take)
  local function leaves(card, e, p, rest) return fits(card, e, p) and Duel.Suppose(card, place, rest, e, p, card) end
  return {
    category = category | aux.CategoryOf(own | other), possible = aux.Exists(fits, own, other),
    leaves = function(e, p, rest) return Duel.Has(leaves, p, own, other, 1, e:GetHandler(), e, p, rest) end,
    operation = function(e, p, rest)
      local isGuided = rest and Duel.Has(leaves, p, own, other, 1, nil, e, p, rest)
      return take(p, function(card) return (isGuided and leaves or fits)(card, e, p, rest) end)
    end,
  }
end

-- For actions on cards from the top of the deck: whether the second half of aux.Then can be possible once these have gone. Nobody knows them yet,
-- so any card of the deck may be among them.
local function leavesTop(count, place)
  local function leaves(card, e, p, rest)
    local gone = Duel.GetTopCards(p, count)
    if not gone:Contains(card) then gone = gone:Without(gone:First()):Add(card) end
    return Duel.Suppose(gone, place, rest, e, p)
  end
  return function(e, p, rest) return Duel.CountCards(p, LOCATION_DECK) >= count and Duel.Has(leaves, p, LOCATION_DECK, 0, 1, nil, e, p, rest) end
end

function aux.Searches(filter, where)
  where = where or LOCATION_DECK
  return chosen(CATEGORY_SEARCH, aux.CanSearch(filter), where, 0, LOCATION_HAND, function(p, fits) return aux.Search(p, fits, where):First() end)
end

-- Adds the first such card of the deck to the hand, without a prompt: for cards that are all alike.
function aux.SearchFirst(player, filter)
  local found = Duel.Find(aux.CanSearch(filter), player, LOCATION_DECK):First()
  if not found then return end
  Duel.SendToHand(found)
  Duel.Reveal(1 - player, found)
  Duel.ShuffleDeck(player)
end

function aux.Summons(filter, where, position)
  return chosen(CATEGORY_SPECIAL_SUMMON, aux.CanSummon(filter), where, 0, LOCATION_MZONE, function(p, fits)
    return aux.SummonFrom(p, fits, where, 1, 1, position):Filter(Card.IsLocation, LOCATION_MZONE):First()
  end)
end

-- From the deck or the extra deck, whose monsters need no material then.
function aux.SummonsFromDecks(filter)
  local function fits(m, _, p)
    return m:IsMonster() and (not filter or filter(m)) and m:IsCanBeSpecialSummoned(p, m:IsLocation(LOCATION_EXTRA))
  end
  return {
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK, possible = aux.Exists(fits, LOCATION_DECK | LOCATION_EXTRA),
    operation = function(e, p)
      return Duel.SpecialSummon(Duel.Select(SELECT_SPECIAL_SUMMON, p, fits, LOCATION_DECK | LOCATION_EXTRA, 0, 1, 1, nil, e, p), p) > 0
    end,
  }
end

-- The card first, then whether it is added to the hand or summoned.
function aux.SearchesOrSummons(filter)
  local fits = aux.OR(aux.CanSearch(filter), aux.CanSummon(filter))
  return {
    category = CATEGORY_SEARCH | CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK, possible = aux.Exists(fits, LOCATION_DECK),
    operation = function(_, p)
      local found = Duel.Select(SELECT_OPERATE, p, fits, LOCATION_DECK, 0):First()
      if not found then return end
      if aux.SelectEffect(p, {found:IsAbleToHand(), TEXT_ADD_TO_HAND}, {found:IsCanBeSpecialSummoned(), TEXT_SPECIAL_SUMMON}) == 1 then
        Duel.SendToHand(found)
        Duel.Reveal(1 - p, found)
      else
        Duel.SpecialSummon(found, p)
      end
      return found
    end,
  }
end

-- Sends one card of the player's choice to the graveyard. Returns it, if it arrives there.
function aux.SendFromDeck(player, filter, where)
  local card = Duel.Select(SELECT_TO_GRAVE, player, filter, where or LOCATION_DECK, 0):First()
  return card and Duel.SendToGrave(card) > 0 and card or nil
end

-- Adds a pendulum monster of the player's choice from the deck to the extra deck, face-up. Returns it.
function aux.SendFromDeckToExtra(player, filter, hint)
  local card = Duel.Select(hint, player, filter, LOCATION_DECK, 0):First()
  if card then Duel.SendToExtra(card) end
  return card
end

function aux.SendsFromDeck(filter, where)
  return chosen(CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK, filter or aux.TRUE, where or LOCATION_DECK, 0, LOCATION_GRAVE, function(p, fits)
    return aux.SendFromDeck(p, fits, where)
  end)
end

-- Destroys one card. It is no target, but chosen when the effect resolves.
function aux.DestroysOne(filter, own, other)
  return chosen(CATEGORY_DESTROY, filter or aux.TRUE, own, other, LOCATION_GRAVE, function(p, fits)
    local card = Duel.Select(SELECT_DESTROY, p, fits, own, other):First()
    return card and Duel.Destroy(card) > 0 and card or nil
  end)
end

-- Reveals the top cards, adds one that passes the filter to the hand, and shuffles the deck. Returns that card, or nil.
function aux.Excavate(player, count, filter)
  local found = Duel.SelectFrom(player, Duel.RevealTop(player, count):Filter(aux.CanSearch(filter)), 1, 1, SELECT_ADD_TO_HAND):First()
  if found then Duel.SendToHand(found) end
  Duel.ShuffleDeck(player)
  return found
end

function aux.Excavates(count, filter)
  return {
    category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, possible = aux.CanSearchTop(count),
    operation = function(_, p) return aux.Excavate(p, count, filter) end,
  }
end

function aux.CanSet(filter) return aux.AND(aux.NOT(Card.IsMonster), filter or aux.TRUE, function(card) return card:IsSSetable() end) end

-- Sets a spell or trap of the player's choice. Returns it.
function aux.SetFrom(player, filter, where)
  local card = Duel.Select(SELECT_SET, player, aux.CanSet(filter), where, 0):First()
  return card and Duel.SetSpell(card) and card or nil
end

function aux.SetsFromDeck(filter, where)
  where = where or LOCATION_DECK
  return {
    category = aux.CategoryOf(where), possible = aux.Exists(aux.CanSet(filter), where),
    operation = function(_, p) return aux.SetFrom(p, filter, where) end,
  }
end

-- Lets the player banish one of their own cards. Returns it, or nil.
function aux.BanishOwn(player, filter, where)
  local card = Duel.Select(SELECT_BANISH, player, aux.AND(filter or aux.TRUE, Card.IsAbleToRemove), where, 0):First()
  return card and Duel.Banish(card) > 0 and card or nil
end

function aux.BanishesOwn(filter, where)
  return {
    category = CATEGORY_BANISH | aux.CategoryOf(where), possible = aux.Exists(aux.AND(filter or aux.TRUE, Card.IsAbleToRemove), where),
    operation = function(_, p) return aux.BanishOwn(p, filter, where) end,
  }
end

---------------------------------------------------------------- with targets: a filter, own places, the other player's, how many at most

local function targeting(category, what, act, able)
  return function(filter, own, other, most)
    return {
      category = category | aux.CategoryOf(own | other), target = aux.Target(aux.AND(filter or aux.TRUE, able or aux.TRUE), own, other, 1, most, what),
      operation = function(e, p) return act(e:GetTargets(), p) > 0 end,
    }
  end
end

-- A card that is negated already can be negated by another effect, which may last longer.
function aux.CanBeNegated(card)
  return card:IsFaceup() and (not card:IsMonster() or card:IsType(TYPE_EFFECT) and not card:IsToken())
end

aux.Destroys = targeting(CATEGORY_DESTROY, SELECT_DESTROY, function(cards) return Duel.Destroy(cards) end)
aux.Banishes = targeting(CATEGORY_BANISH, SELECT_BANISH, function(cards) return Duel.Banish(cards) end)
aux.BanishesFaceDown = targeting(CATEGORY_BANISH, SELECT_BANISH, function(cards) return Duel.Banish(cards, POS_FACEDOWN) end)
aux.ReturnsToHand = targeting(CATEGORY_TO_HAND, SELECT_RETURN_TO_HAND, function(cards) return Duel.SendToHand(cards) end)
aux.ReturnsToDeck = targeting(CATEGORY_TO_DECK, SELECT_TO_DECK, function(cards) return Duel.SendToDeck(cards, SEQ_DECKSHUFFLE) end)
aux.Negates = targeting(CATEGORY_NEGATE, SELECT_NEGATE, function(cards) return aux.Change(cards, EFFECT_NEGATED) end, aux.CanBeNegated)

-- These two take one card of the own graveyard.
local recovers = targeting(CATEGORY_TO_HAND, SELECT_ADD_TO_HAND, function(cards) return Duel.SendToHand(cards) end)
function aux.Recovers(filter) return recovers(filter, LOCATION_GRAVE, 0) end

local revives = targeting(CATEGORY_SPECIAL_SUMMON, SELECT_SPECIAL_SUMMON, function(cards, p) return Duel.SpecialSummon(cards, p) end, aux.CanSummon())
function aux.Revives(filter) return revives(filter, LOCATION_GRAVE, 0) end

-- Targets one of the player's monsters, which gains attack until the end of the turn or as long as said.
function aux.Strengthens(filter, amount, reset)
  return {
    damageStep = true, target = aux.Target(filter or Card.IsFaceup, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
    operation = function(e) return aux.Change(e:GetTargets(), EFFECT_ADD_ATTACK, amount, reset) > 0 end,
  }
end

-- Targets one of the other player's monsters that has attack, or what the filter asks for, and weakens it.
function aux.Weakens(weaken, filter)
  return {
    target = aux.Target(filter or aux.HasAttack, 0, LOCATION_MZONE, 1, 1, SELECT_FACEUP),
    operation = function(e)
      local targets = e:GetTargets()
      for m in targets:Each() do weaken(m) end
      return #targets > 0
    end,
  }
end

-- "Its ATK becomes 0", until the end of the turn or as long as said.
function aux.TakesAttack(reset) return aux.Weakens(function(m) aux.Change(m, EFFECT_SET_ATTACK, 0, reset) end) end

-- Attaches one card of the player's choice to an xyz monster. Returns whether it did.
function aux.AttachFrom(player, holder, filter, where)
  return Duel.Attach(holder, Duel.Select(SELECT_OPERATE, player, filter, where, 0)) > 0
end

-- These two target one of the player's xyz monsters.
function aux.Attaches(isHolder, filter, where)
  isHolder = isHolder or aux.IsFaceupXyz
  return {
    category = aux.CategoryOf(where), target = aux.Target(isHolder, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP), possible = aux.Exists(filter, where),
    operation = function(e, p)
      local holder = e:GetTargets():Filter(isHolder):First()
      return holder and aux.AttachFrom(p, holder, filter, where)
    end,
  }
end

function aux.AttachesItself(isHolder)
  return {
    category = CATEGORY_ITSELF, target = aux.Target(isHolder or aux.IsFaceupXyz, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
    operation = function(e)
      local holder = e:GetTargets():Filter(Card.IsFaceup):First()
      return holder and e:IsRelated(e:GetHandler()) and Duel.Attach(holder, e:GetHandler()) > 0
    end,
  }
end

---------------------------------------------------------------- without a choice

function aux.SummonsItself(position)
  return {
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_ITSELF, possible = aux.CanSummonSelf, operation = aux.SummonSelf(position),
    leaves = function(e, p, rest) return aux.CanSummonSelf(e) and Duel.Suppose(e:GetHandler(), LOCATION_MZONE, rest, e, p) end,
  }
end

-- "Special Summon this card and 1 other": both or none. The operation returns them if they came.
function aux.SummonsItselfWith(filter, where)
  local fits = aux.CanSummon(filter)
  return {
    category = CATEGORY_SPECIAL_SUMMON | aux.CategoryOf(where),
    possible = function(e, p)
      return aux.CanSummonSelf(e) and Duel.CountFreeZones(p, LOCATION_MZONE) >= 2 and Duel.Has(fits, p, where, 0, 1, e:GetHandler())
    end,
    operation = function(e, p)
      if not e:IsRelated(e:GetHandler()) or Duel.CountFreeZones(p, LOCATION_MZONE) < 2 then return end
      local pair = Group.Of(e:GetHandler()):Add(Duel.Select(SELECT_SPECIAL_SUMMON, p, fits, where, 0, 1, 1, e:GetHandler()))
      local isSummoned = #pair == 2 and Duel.SpecialSummon(pair, p) > 0
      return isSummoned and pair or nil
    end,
  }
end

-- "Special Summon this card, but banish it when it leaves the field."
function aux.SummonsItselfUntilBanished()
  local action = aux.SummonsItself()
  function action.operation(e, p)
    return aux.SummonSelf()(e, p) and aux.Change(e:GetHandler(), EFFECT_LEAVES_FIELD_TO, LOCATION_REMOVED, RESET_LEAVE) > 0
  end
  return action
end

function aux.SetsItself()
  return {
    category = CATEGORY_ITSELF, possible = function(e) return e:GetHandler():IsSSetable() end,
    operation = function(e) return e:IsRelated(e:GetHandler()) and Duel.SetSpell(e:GetHandler()) end,
  }
end

function aux.RecoversItself()
  return {
    category = CATEGORY_TO_HAND | CATEGORY_ITSELF,
    operation = function(e) return e:IsRelated(e:GetHandler()) and Duel.SendToHand(e:GetHandler()) > 0 end,
  }
end

function aux.MakesToken(code, position)
  return {
    category = CATEGORY_SPECIAL_SUMMON, possible = aux.CanSummonTokens(code),
    operation = function(_, p) return #aux.SummonTokens(p, code, 1, position) > 0 end,
  }
end

function aux.Draws(count)
  return {
    category = CATEGORY_DRAW, draws = count, leaves = leavesTop(count, LOCATION_HAND),
    operation = function(_, p) return Duel.Draw(p, count) > 0 end,
  }
end

function aux.DestroysAll(filter, own, other)
  return {
    category = CATEGORY_DESTROY, possible = aux.Exists(filter, own, other),
    operation = function(e, p) return Duel.Destroy(Duel.Find(filter, p, own, other, e:GetHandler())) > 0 end,
  }
end

function aux.NegatesTheirMonsters(reset)
  return {
    category = CATEGORY_NEGATE, possible = aux.Exists(aux.CanBeNegated, 0, LOCATION_MZONE),
    operation = function(_, p)
      local reached = 0
      for m in Duel.Find(aux.CanBeNegated, p, 0, LOCATION_MZONE):Each() do reached = reached + aux.Change(m, EFFECT_NEGATED, nil, reset) end
      return reached > 0
    end,
  }
end

function aux.Mills(count)
  return {
    category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK, possible = function(_, p) return Duel.CountCards(p, LOCATION_DECK) >= count end,
    leaves = leavesTop(count, LOCATION_GRAVE), operation = function(_, p) return #aux.Mill(p, count) > 0 end,
  }
end

function aux.Counters() return {event = EVENT_CHAINING, category = CATEGORY_NEGATE, operation = function() return Duel.NegateActivation() end} end

function aux.CountersAndDestroys()
  return {event = EVENT_CHAINING, category = CATEGORY_NEGATE | CATEGORY_DESTROY, operation = aux.NegateAndDestroy}
end

-- Halves a monster's attack, and gives what it lost to the card.
function aux.TakeHalfAttack(card, from, reset)
  if not from then return end
  local half = from:GetAttack() // 2
  if aux.Change(from, EFFECT_ADD_ATTACK, -half, reset) > 0 then aux.Change(card, EFFECT_ADD_ATTACK, half, reset) end
end

---------------------------------------------------------------- two halves

-- "Do this, then that" and "do this, and that": can be used only if the second half will be possible after the first, and does it only
-- if that did something. The first half is one of the actions above; the second can be a function that makes it from the card that the
-- first half took (its category is named with "also" then). Only one of them has targets.
function aux.Then(first, second)
  local function following(card) return type(second) == "function" and second(card) or second end
  local function canFollow(e, p, card)
    local action = following(card)
    return (not action.possible or action.possible(e, p)) and aux.HasCardsFor(action, e, p)
  end
  local known = type(second) == "table" and second or {}
  return {
    category = (first.category or 0) | (known.category or 0), target = first.target or known.target, draws = first.draws,
    event = first.event, damageStep = first.damageStep,
    possible = function(e, p)
      if first.leaves then return first.leaves(e, p, canFollow) end
      return (not first.possible or first.possible(e, p)) and canFollow(e, p)
    end,
    operation = function(e, p)
      local done = first.operation(e, p, first.leaves and canFollow)
      return done and following(done).operation(e, p)
    end,
  }
end

---------------------------------------------------------------- conditions and costs

-- With EVENT_CHAINING: the last link is the other player's, and its card passes the filter.
function aux.AnswersOpponent(filter)
  return function(_, p) return Duel.GetChainPlayer() ~= p and (not filter or filter(Duel.GetChainCard())) end
end

-- False for a spell or trap that only takes its place: there is nothing that could be negated but its activation.
function aux.AnswersAnEffect() return Duel.HasChainEffect() end

-- With EVENT_CHAIN_SOLVING: the link will do something, and can be kept from it.
function aux.StopsAnEffect() return Duel.HasChainEffect() and not Duel.IsChainStopped() end

-- What the last link is the effect of. A scale is a spell, wherever it lies by now.
function aux.IsMonsterEffect() return Duel.IsChainType(TYPE_MONSTER) end
function aux.IsSpellEffect() return Duel.IsChainType(TYPE_SPELL) end

-- "The turn it is Summoned". A card that comes back after it was banished for a while was not.
function aux.IsSummonedThisTurn(m) return (m:IsNormalSummoned() or m:IsSpecialSummoned()) and m:GetTurnID() == Duel.GetTurn() end

function aux.IsCardActivation() return Duel.IsChainActivation() end
function aux.WasPlayedFromHand(e) return Duel.GetChainLocation(e:GetLink()) == LOCATION_HAND end
function aux.InMainPhase() return Duel.GetPhase() == PHASE_MAIN1 or Duel.GetPhase() == PHASE_MAIN2 end
function aux.InTheirMainPhase(_, p) return Duel.GetTurnPlayer() ~= p and aux.InMainPhase() end
function aux.HasNoMonsters(_, p) return Duel.CountCards(p, LOCATION_MZONE) == 0 end
function aux.ControlsRace(race) return aux.Exists(function(m) return m:IsFaceup() and m:IsRace(race) end, LOCATION_MZONE) end
function aux.HasEmptyMainZones(_, p) return not Duel.Has(function(m) return m:GetSequence() < 5 end, p, LOCATION_MZONE) end
function aux.CameFromField(e) return e:GetHandler():IsPreviousLocation(LOCATION_ONFIELD) end
function aux.ArrivedEarlier(e) return e:GetHandler():GetTurnID() ~= Duel.GetTurn() end
function aux.MovedByEffect(e) return e:GetHandler():IsReason(REASON_EFFECT) end

-- With EVENT_PHASE_BEGINS: that phase of either player; the end phase of the turn in which the card came to its place.
function aux.AnyPhase(phase) return function(e) return e:GetEventValue() == phase end end
function aux.EndsTurnOfArrival(e) return e:GetEventValue() == PHASE_END and e:GetHandler():GetTurnID() == Duel.GetTurn() end

-- "Once while this card is on the field": a cost that one effect of a copy can pay once for each stay there.
function aux.OnceOnField()
  local usedAt
  return {can = function(e) return usedAt ~= e:GetHandler():GetExitCount() end, act = function(e) usedAt = e:GetHandler():GetExitCount() end}
end

-- "Once per turn" for several effects of one copy together: a cost that each of them has.
function aux.OncePerTurn(card)
  local USED = 1
  return {can = function() return not card:HasFlagEffect(USED) end, act = function() card:RegisterFlagEffect(USED, RESET_PHASE + PHASE_END) end}
end

---------------------------------------------------------------- whole effects

function aux.AddPlayFromEmptyField(card)
  card:RegisterEffect(Effect.Continuous{
    code = EFFECT_PLAYED_FROM_HAND, range = LOCATION_HAND, filter = function() return Duel.CountCards(card:GetControler(), LOCATION_ONFIELD) == 0 end,
  })
end

-- "You can only Special Summon this name once per turn", to either side. A summon that was negated counts, too.
function aux.LimitSpecialSummons(card)
  local function forbid(_, player) aux.Forbid(player, EFFECT_CANNOT_SPECIAL_SUMMON, function(m) return m:IsOriginalCode(card:GetCode()) end) end
  card:RegisterEffect(Effect.Watcher{
    event = EVENT_SPECIAL_SUMMONED, urgent = true, operation = function(e) forbid(e, e:GetEventReasonPlayer()) end,
  })
  card:RegisterEffect(Effect.Watcher{
    event = {EVENT_SENT_TO_GRAVE, EVENT_BANISHED}, condition = function() return card:IsReason(REASON_SUMMON_NEGATED) end, operation = forbid,
  })
end

-- Once per turn it is special summoned by tributing a monster that passes the filter, while the condition (if any) holds.
function aux.AddTributeWay(card, range, filter, condition)
  card:RegisterEffect(Effect.Procedure{range = range, count = 1, key = 15, condition = condition, cost = aux.TributeCost(filter)})
end

-- "If this card would be destroyed, you can banish 1 such card from your Graveyard instead."
function aux.AddBanishInstead(card, filter, count)
  local price = aux.BanishCost(filter, LOCATION_GRAVE, count)
  card:RegisterEffect(Effect.Continuous{code = EFFECT_REPLACES_DESTRUCTION, desc = TEXT_REPLACE_DESTRUCTION, condition = price.can, operation = price.act})
end

-- A check of material: at least one of the monsters has the attribute.
function aux.OneHasAttribute(attribute)
  return function(chosen) return chosen:Any(function(m) return m:IsAttribute(attribute) end) end
end

-- When it is link summoned, it fetches a monster of the attribute with at most 1500 defense.
function aux.AddKinSearch(card, attribute)
  local function isKin(m) return m:IsMonster() and m:IsAttribute(attribute) and m:IsDefenseBelow(1500) end
  card:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), count = 1, key = 2}, aux.Searches(isKin)))
end

-- Takes a monster of the attribute from the other player's graveyard.
function aux.AddCallerEffect(card, attribute)
  local function isKin(m) return m:IsAttribute(attribute) end
  card:RegisterEffect(Effect.Ignition({count = 1, key = 1}, revives(isKin, 0, LOCATION_GRAVE)))
end
