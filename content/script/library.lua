-- Short functions for effects that many cards share. Filters take the card first; costs and targets are pairs of "can" and "act".
Auxiliary = aux

-- The number of a card's own text: 0 for its first "hint:" line.
function aux.Stringid(code, id) return code * 16 + id end

function aux.NULL() end
function aux.TRUE() return true end
function aux.FALSE() return false end

function aux.AND(...)
  local all = {...}
  return function(...)
    for _, filter in ipairs(all) do if not filter(...) then return false end end
    return true
  end
end

function aux.OR(...)
  local any = {...}
  return function(...)
    for _, filter in ipairs(any) do if filter(...) then return true end end
    return false
  end
end

function aux.NOT(filter) return function(...) return not filter(...) end end

-- aux.FilterBoolFunction(Card.IsRace, RACE_DRAGON) accepts dragons.
function aux.FilterBoolFunction(f, ...)
  local more = table.pack(...)
  return function(card) return f(card, table.unpack(more, 1, more.n)) end
end
aux.FilterBoolFunctionEx = aux.FilterBoolFunction

function aux.FilterEqualFunction(f, value, ...)
  local more = table.pack(...)
  return function(card) return f(card, table.unpack(more, 1, more.n)) == value end
end

function aux.Tuner(f, ...)
  local more = table.pack(...)
  return function(card, summoned) return card:IsTuner(summoned) and (not f or f(card, table.unpack(more, 1, more.n))) end
end

function aux.NonTuner(f, ...)
  local more = table.pack(...)
  return function(card, summoned) return card:IsNotTuner(summoned) and (not f or f(card, table.unpack(more, 1, more.n))) end
end

-- Names that a card mentions matter to material hints only; pendulum monsters are scales without a word.
aux.AddCodeList, aux.AddMaterialCodeList, aux.EnablePendulumAttribute, aux.RegisterClientHint = aux.NULL, aux.NULL, aux.NULL, aux.NULL

---------------------------------------------------------------- costs

function aux.PayLife(amount)
  return {
    can = function(_, p) return Duel.GetLP(p) > amount end,
    act = function(_, p) Duel.PayLife(p, amount) end,
  }
end

-- A cost is paid with cards, which go to another place. "leaves" tells whether that can leave the rest of the effect possible:
-- no card may be the only target, and on a full field one has to make room for what is summoned.
local function cardCost(what, place, pay, poolOf, count)
  local function leaves(card, chosen, rest, e, p) return Duel.Suppose(Group.Of(card):Add(chosen), place, rest, e, p) end
  return {
    can = function(e, p)
      local pool = poolOf(e, p)
      return #pool >= count, pool
    end,
    leaves = function(e, p, rest, pool)
      local others, chosen = pool or poolOf(e, p), Group.Of()
      while #chosen < count - 1 do
        local at = 1
        while at < #others and not leaves(others[at], chosen, rest, e, p) do at = at + 1 end
        chosen:Add(others[at])
        others = others:Without(others[at])
      end
      return others:Any(leaves, chosen, rest, e, p)
    end,
    act = function(e, p, rest)
      local pool, chosen = poolOf(e, p), Group.Of()
      while #chosen < count and #chosen < #pool do
        local others = pool:Without(chosen)
        local fitting = rest and others:Filter(leaves, chosen, rest, e, p) or others
        local isFree = #fitting == 0 or #fitting == #others
        local missing = isFree and count - #chosen or 1
        chosen:Add(Duel.SelectFrom(p, isFree and others or fitting, missing, missing, what))
      end
      pay(chosen)
    end,
  }
end

-- Chooses cards of its player. The effect's own card never pays for itself.
local function chosenCost(what, place, pay)
  return function(filter, where, count)
    local cost = cardCost(what, place, pay, function(e, p) return Duel.Find(filter, p, where, 0, e:GetHandler(), e, p) end, count or 1)
    cost.makesRoom = where & LOCATION_MZONE ~= 0
    return cost
  end
end

-- Each takes a filter, places and a number: aux.SendCost(nil, LOCATION_HAND) sends any card of the hand to the graveyard.
local send = chosenCost(SELECT_TO_GRAVE, LOCATION_GRAVE, Duel.SendToGrave)
function aux.SendCost(filter, where, count) return send(aux.AND(filter or aux.TRUE, Card.IsAbleToGraveAsCost), where, count) end

local returnToHand = chosenCost(SELECT_RETURN_TO_HAND, LOCATION_HAND, Duel.SendToHand)
function aux.ReturnCost(filter, where, count) return returnToHand(aux.AND(filter or aux.TRUE, Card.IsAbleToHand), where, count) end

aux.ShuffleBackCost = chosenCost(SELECT_TO_DECK, LOCATION_DECK, function(cards) Duel.SendToDeck(cards, SEQ_DECKSHUFFLE) end)

local banish = chosenCost(SELECT_BANISH, LOCATION_REMOVED, function(cards) Duel.Banish(cards) end)
function aux.BanishCost(filter, where, count) return banish(aux.AND(filter or aux.TRUE, Card.IsAbleToRemove), where, count) end

local banishFaceDown = chosenCost(SELECT_BANISH, LOCATION_REMOVED, function(cards) Duel.Banish(cards, POS_FACEDOWN) end)
function aux.BanishFaceDownCost(where, count)
  return banishFaceDown(function(card) return card:IsAbleToRemove() and not card:IsToken() end, where, count)
end

local discard = chosenCost(SELECT_DISCARD, LOCATION_GRAVE, Duel.Discard)
function aux.DiscardCost(filter, count) return discard(filter, LOCATION_HAND, count) end

local tribute = chosenCost(SELECT_RELEASE, LOCATION_GRAVE, Duel.Release)
function aux.TributeCost(filter, count)
  return tribute(filter and aux.AND(Card.IsReleasable, filter) or Card.IsReleasable, LOCATION_MZONE, count)
end

-- The card itself pays.
local function ownCost(able, place, pay)
  return {
    can = function(e) return able(e:GetHandler()) end,
    leaves = function(e, p, rest) return Duel.Suppose(e:GetHandler(), place, rest, e, p) end,
    act = function(e) pay(e:GetHandler()) end,
  }
end
aux.SendSelf = ownCost(Card.IsAbleToGraveAsCost, LOCATION_GRAVE, Duel.SendToGrave)
aux.DiscardSelf = ownCost(Card.IsDiscardable, LOCATION_GRAVE, Duel.Discard)
aux.TributeSelf = ownCost(Card.IsReleasable, LOCATION_GRAVE, Duel.Release)
aux.BanishSelf = ownCost(Card.IsAbleToRemove, LOCATION_REMOVED, function(card) Duel.Banish(card) end)

-- So many cards from the top of the deck: sent to the graveyard, or banished face-down.
local function topCost(count, able, place, pay)
  return {
    can = function(_, p)
      local top = Duel.GetTopCards(p, count)
      return #top == count and top:All(able)
    end,
    leaves = function(e, p, rest) return Duel.Suppose(Duel.GetTopCards(p, count), place, rest, e, p) end,
    act = function(_, p) pay(Duel.GetTopCards(p, count)) end,
  }
end
function aux.MillCost(count) return topCost(count, Card.IsAbleToGraveAsCost, LOCATION_GRAVE, Duel.SendToGrave) end
function aux.BanishTopCost(count)
  return topCost(count, Card.IsAbleToRemove, LOCATION_REMOVED, function(cards) Duel.Banish(cards, POS_FACEDOWN) end)
end

-- Detaches material of the card itself.
function aux.DetachCost(count)
  return cardCost(SELECT_DETACH_MATERIAL, LOCATION_GRAVE, Duel.SendToGrave, function(e) return e:GetHandler():GetOverlayGroup() end, count)
end

-- Several costs, or a cost and targets, one after the other.
function aux.Both(...)
  local all, makesRoom = {...}, false
  for _, part in ipairs(all) do makesRoom = makesRoom or part.makesRoom end
  -- Whether the parts from this one on are possible, and then the rest of the effect.
  local function canFrom(i, e, p, rest)
    local part = all[i]
    if not part then return not rest or rest(e, p) end
    local isPayable, found = true, nil
    if part.can then isPayable, found = part.can(e, p) end
    if not isPayable then return false end
    local function next() return canFrom(i + 1, e, p, rest) end
    if part.leaves and (rest or i < #all) then return part.leaves(e, p, next, found) end
    return next()
  end
  return {
    makesRoom = makesRoom,
    can = function(e, p) return canFrom(1, e, p) end,
    leaves = function(e, p, rest) return canFrom(1, e, p, rest) end,
    act = function(e, p, rest)
      for i, part in ipairs(all) do part.act(e, p, (rest or i < #all) and function() return canFrom(i + 1, e, p, rest) end or nil) end
    end,
  }
end

---------------------------------------------------------------- targets

-- A spell or trap does not do something to itself; a monster may.
local function exceptItself(e) return not e:GetHandler():IsMonster() and e:GetHandler() or nil end

-- What has to be possible with a card that is chosen for this. Filters of targets need not say it again.
local ABLE = {[SELECT_BANISH] = Card.IsAbleToRemove}

-- Adds to a filter, if any, that the card can be a target, and fit for what it is chosen for.
local function targetFilter(filter, what)
  local isAble = ABLE[what]
  return function(card, e, p) return (not filter or filter(card, e, p)) and (not isAble or isAble(card)) and card:IsCanBeEffectTarget() end
end

-- Takes cards as targets of an effect that is activated, beside those that it has. The filter is what it asked for.
local setTargets, getTargets = Effect.SetTargets, Effect.GetTargets
Effect.SetTargets = nil
function Effect.AddTargets(e, cards, filter)
  e.asked = e.asked or {}
  for card in cards:Each() do e.asked[card] = filter end
  setTargets(e, getTargets(e):Add(cards))
end

-- Gives the targets that are still there. An effect that asked for a face-up card has lost sight of one that lies face-down by now.
function Effect.GetTargets(e)
  local asked, player = e.asked, e:GetPlayer()
  if not asked then return getTargets(e) end
  return getTargets(e):Filter(function(card) return not asked[card] or not card:IsOnField() or card:IsFaceup() or asked[card](card, e, player) end)
end

-- The player targets cards when activating the effect; e:GetTargets() gives those that are still there when it resolves.
function aux.Target(filter, own, other, least, most, what)
  least = least or 1
  local fits = targetFilter(filter, what)
  return {
    can = function(e, p) return Duel.Has(fits, p, own, other, least, exceptItself(e), e, p) end,
    act = function(e, p)
      e:AddTargets(Duel.Select(what or SELECT_TARGET, p, fits, own, other, least, most or least, exceptItself(e), e, p), filter)
    end,
  }
end

-- Targets one card of each side: a filter for the player's own, and one for the other's, of whose cards it may take up to "most".
function aux.TargetPair(own, other, what, most)
  local isOwn, isOther = targetFilter(own, what), targetFilter(other, what)
  return {
    can = function(e, p) return Duel.Has(isOwn, p, LOCATION_ONFIELD, 0, 1, exceptItself(e), e, p) and Duel.Has(isOther, p, 0, LOCATION_ONFIELD, 1, nil, e, p) end,
    act = function(e, p)
      e:AddTargets(Duel.Select(what, p, isOwn, LOCATION_ONFIELD, 0, 1, 1, exceptItself(e), e, p), own)
      e:AddTargets(Duel.Select(what, p, isOther, 0, LOCATION_ONFIELD, 1, most or 1, nil, e, p), other)
    end,
  }
end

-- Targets a card that its player controls and a monster in that player's graveyard, for which the first makes room.
function aux.TargetTrade(isGoing, what, isComing)
  local function canCome(m, going)
    return isComing(m) and m:IsCanBeEffectTarget() and Duel.Suppose(going, LOCATION_GRAVE, Card.IsCanBeSpecialSummoned, m)
  end
  local function canGo(card, p) return isGoing(card) and card:IsCanBeEffectTarget() and Duel.Has(canCome, p, LOCATION_GRAVE, 0, 1, nil, card) end
  return {
    can = function(_, p) return Duel.Has(canGo, p, LOCATION_ONFIELD, 0, 1, nil, p) end,
    act = function(e, p)
      local going = Duel.Select(what, p, canGo, LOCATION_ONFIELD, 0, 1, 1, nil, p)
      e:AddTargets(going, isGoing)
      e:AddTargets(Duel.Select(SELECT_SPECIAL_SUMMON, p, canCome, LOCATION_GRAVE, 0, 1, 1, nil, going:First()), isComing)
    end,
  }
end

-- For "possible": true if there are other cards that the effect could do something to.
function aux.Exists(filter, own, other, count)
  return function(e, p) return Duel.Has(filter, p, own, other, count, e:GetHandler(), e, p) end
end

-- For "condition" of effects that wait for EVENT_PHASE_BEGINS: the player's own phase, or the other player's.
function aux.OwnPhase(phase)
  return function(e, p) return e:GetEventValue() == phase and Duel.GetTurnPlayer() == p and e:IsTurnOfSamePlayer() end
end

function aux.TheirPhase(phase)
  return function(e, p) return e:GetEventValue() == phase and Duel.GetTurnPlayer() ~= p and e:IsTurnOfSamePlayer() end
end

---------------------------------------------------------------- what many effects do

-- What can be done to a face-down card. Anything else needs one that players see.
local WORKS_FACE_DOWN = {
  [EFFECT_CANNOT_ATTACK] = true, [EFFECT_CANNOT_CHANGE_POSITION] = true, [EFFECT_CANNOT_BE_RELEASED] = true,
  [EFFECT_LEAVES_FIELD_TO] = true, [EFFECT_USABLE_WHEN_SET] = true,
}

-- Changes cards on the field until the end of the turn, or as long as said: RESET_BATTLE for the battle that is fought,
-- RESET_LEAVE for good; with a condition only while that holds. Returns how many it reached.
function aux.Change(cards, code, value, reset, condition)
  local changed = Group.Of():Add(cards):Filter(function(card)
    return card:IsOnField() and not card:IsUnaffected() and (card:IsFaceup() or WORKS_FACE_DOWN[code])
  end)
  for card in changed:Each() do
    card:RegisterEffect(Effect.Continuous{code = code, value = value, reset = reset or RESET_PHASE + PHASE_END, condition = condition})
  end
  return #changed
end

-- For the rest of the turn, cards on the field are safe from the effects of the player's opponent: EFFECT_UNAFFECTED and the like.
function aux.Shield(cards, code, player)
  for card in Group.Of():Add(cards):Filter(Card.IsOnField):Each() do
    card:RegisterEffect(Effect.Continuous{code = code, from = aux.FromOpponentOf(player), reset = RESET_PHASE + PHASE_END})
  end
end

-- Negates cards while this one stays face-up on the field, even if it is negated itself by then.
function aux.NegateBeside(card, others)
  local life = card:GetLifeCount()
  aux.Change(others, EFFECT_NEGATED, nil, RESET_LEAVE, function() return card:GetLifeCount() == life end)
end

-- What an effect says that takes cards from these places.
function aux.CategoryOf(where)
  return (where & LOCATION_DECK ~= 0 and CATEGORY_FROM_DECK or 0) | (where & LOCATION_GRAVE ~= 0 and CATEGORY_FROM_GRAVE or 0)
end

-- Whether the link that is answered would do any of these things. An effect that moves its own card takes it from where it lies.
function aux.LinkWould(categories)
  local category, place = Duel.GetChainCategory(), Duel.GetChainLocation()
  if category & CATEGORY_ITSELF ~= 0 and place == LOCATION_GRAVE then category = category | CATEGORY_FROM_GRAVE end
  return category & categories ~= 0
end

-- Negates what was answered (the activation, or only the effect by Duel.NegateEffect), and then destroys or banishes its card where it
-- was used. False when nothing can negate it.
function aux.NegateAnd(act, negate)
  local card = Duel.IsChainCardThere() and Duel.GetChainCard()
  if not (negate or Duel.NegateActivation)() then return false end
  if card then act(card) end
  return true
end

function aux.NegateAndDestroy() return aux.NegateAnd(Duel.Destroy) end

-- "When ... is activated: destroy that card", wherever it lies when this answers: this is the "target" of such an effect, and
-- the operation gets it by aux.GetUsedCard(e), unless it has moved since.
function aux.WatchUsedCard(e)
  local card = Duel.GetChainCard()
  e.used, e.movesOfUsed = card, card:GetMoveCount()
end

function aux.GetUsedCard(e) return e.used:GetMoveCount() == e.movesOfUsed and e.used or nil end

-- "Activate 1 of these effects": each is {whether it is possible, its text}. Returns the number of the chosen one, or nil.
function aux.SelectEffect(player, ...)
  local numbers, texts = {}, {}
  for i, effect in ipairs {...} do
    if effect[1] then numbers[#numbers + 1], texts[#texts + 1] = i, effect[2] end
  end
  return #texts > 0 and numbers[Duel.SelectOption(player, table.unpack(texts))] or nil
end

local function shuffleAfter(player, cards)
  for card in cards:Each() do if card:IsPreviousLocation(LOCATION_DECK) then return Duel.ShuffleDeck(player) end end
end

-- For filters: true if the card could be added to the hand, which a ban on searching prevents.
function aux.CanSearch(filter)
  return function(card, ...) return (not filter or filter(card, ...)) and (not card:IsLocation(LOCATION_DECK) or card:IsAbleToHand()) end
end

-- For "possible" of effects that look at so many cards on top of the deck to add some of them to the hand.
function aux.CanSearchTop(count)
  return function(_, player)
    local top = Duel.GetTopCards(player, count)
    return #top == count and top:Any(Card.IsAbleToHand)
  end
end

-- Adds cards to the hand, and shows them to the other player. Returns the cards.
function aux.Search(player, filter, where, least, most, ...)
  local found = Duel.Select(SELECT_ADD_TO_HAND, player, aux.CanSearch(filter), where or LOCATION_DECK, 0, least, most, nil, ...)
  Duel.SendToHand(found)
  Duel.Reveal(1 - player, found)
  shuffleAfter(player, found)
  return found
end

-- For filters: true if the monster could be special summoned by the player who asks.
function aux.CanSummon(filter)
  return function(card, ...) return (not filter or filter(card, ...)) and card:IsCanBeSpecialSummoned() end
end

-- Special summons monsters of the player's choice. Returns the cards.
function aux.SummonFrom(player, filter, where, least, most, position, ...)
  local found = Duel.Select(SELECT_SPECIAL_SUMMON, player, aux.CanSummon(filter), where, 0, least, most, nil, ...)
  Duel.SpecialSummon(found, player, position)
  shuffleAfter(player, found)
  return found
end

-- Special summons as many of the monsters as there is room for; the player chooses which.
function aux.SummonAsMany(player, monsters, position)
  local room = Duel.CountFreeZones(player, LOCATION_MZONE)
  if room > 0 and room < #monsters then monsters = Duel.SelectFrom(player, monsters, room, room, SELECT_SPECIAL_SUMMON) end
  return Duel.SpecialSummon(monsters, player, position)
end

-- For "possible": the player may special summon such tokens, and there is room for at least so many, on the other side if said.
function aux.CanSummonTokens(code, least, onOtherSide)
  return function(_, player)
    local side = onOtherSide and 1 - player or player
    return Duel.CountFreeZones(side, LOCATION_MZONE) >= (least or 1) and not Duel.IsTokenForbidden(player, code)
  end
end

-- Special summons so many tokens, or none if there is less room. "As many as possible" takes fewer. Returns those that came.
function aux.SummonTokens(player, code, count, position, orFewer)
  local tokens, room = Group.Of(), Duel.CountFreeZones(player, LOCATION_MZONE)
  if room < (count or 1) and not orFewer then return tokens end
  for _ = 1, math.min(count or 1, room) do tokens:Add(Duel.CreateToken(player, code)) end
  Duel.SpecialSummon(tokens, player, position)
  return tokens:Filter(Card.IsOnField)
end

-- For "from": only effects that the other player uses.
function aux.FromOpponent(_, e, user) return user ~= e:GetHandler():GetControler() end

-- The same for what a player does to a monster that may change sides: it stays safe from that player's opponent.
function aux.FromOpponentOf(player) return function(_, _, user) return user ~= player end end

-- For filters of "then you can ...": nobody is asked about cards to which nothing would happen.
function aux.CanBeReached(card) return not card:IsUnaffected() end
function aux.CanBeRuined(card) return card:IsDestructable() and not card:IsUnaffected() end

-- The same for effects that lower attack, or attack and defense: a monster that has none loses nothing.
function aux.HasAttack(m) return m:IsFaceup() and m:GetAttack() > 0 end
function aux.HasAttackOrDefense(m) return m:IsFaceup() and (m:GetAttack() > 0 or m:GetDefense() > 0) end

-- Whether two cards share a name. A card can count as another one beside itself.
function aux.HaveSameName(a, b) return a:IsCode(b:GetCode()) or b:IsCode(a:GetCode()) end

-- The monster that a monster fights with just now, if any. The effect of one that has fallen still finds it.
aux.FoeOf = Card.GetFoe

-- "It gains that monster's ATK for that battle only."
function aux.GainFoesAttack(card)
  local foe = aux.FoeOf(card)
  if foe then aux.Change(card, EFFECT_ADD_ATTACK, foe:GetAttack(), RESET_BATTLE) end
end

-- For "condition": the effect's monster fights with another one; it was summoned in a certain way.
function aux.IsFighting(e) return aux.FoeOf(e:GetHandler()) ~= nil end
function aux.WasSummonedBy(kind) return function(e) return e:GetHandler():IsSummonType(kind) end end

-- With EVENT_BATTLE_DAMAGE: "when this card inflicts battle damage to your opponent".
function aux.HasHurt(e, p)
  local card = e:GetHandler()
  return e:GetEventPlayer() ~= p and (Duel.GetAttacker() == card or Duel.GetAttackTarget() == card)
end

-- "For each of its materials that ...": gives a function for their number. They are counted as the monster is summoned, since they may
-- move on, and it may leave, before its effect resolves.
function aux.CountMaterials(card, filter)
  local count = 0
  card:RegisterEffect(Effect.Watcher{
    event = EVENT_SPECIAL_SUMMONED, urgent = true, operation = function() count = #card:GetMaterial():Filter(filter) end,
  })
  return function() return count end
end

-- "Special Summon this card": whether it can, and the act.
function aux.CanSummonSelf(e) return e:GetHandler():IsCanBeSpecialSummoned() end

function aux.SummonSelf(position)
  return function(e, p) return e:IsRelated(e:GetHandler()) and Duel.SpecialSummon(e:GetHandler(), p, position) > 0 end
end

-- Sends cards from the top of the deck to the graveyard. Returns those that arrive there.
function aux.Mill(player, count)
  local cards = Duel.GetTopCards(player, count)
  Duel.SendToGrave(cards)
  return cards:Filter(Card.IsLocation, LOCATION_GRAVE)
end

-- "Each time a card ...": does something with the number of cards to which it happened at once.
function aux.EachTime(event, filter, act)
  return Effect.Watcher{
    event = event, any = not filter, filter = filter, operation = function(e, p) act(#e:GetEventCards():Filter(filter, e, p), e, p) end,
  }
end

-- Remembers a monster. The function tells whether what is done to it now still holds: it has not left, was not turned face-down, and
-- has not been equipment meanwhile.
function aux.Remember(monster)
  local moves, life = monster:GetMoveCount(), monster:GetLifeCount()
  return function() return monster:IsLocation(LOCATION_MZONE) and monster:GetMoveCount() == moves and monster:GetLifeCount() == life end
end

-- Does something with a monster when the next end phase begins, or the next phase for which the condition holds, if it is the same by then.
function aux.AtEndPhase(card, act, condition)
  local isSame = aux.Remember(card)
  aux.Later(card:GetControler(), function() if isSame() then act(card) end end, condition)
end

-- Does something once, when the next phase begins for which the condition holds: aux.OwnPhase(...), or else the end phase.
function aux.Later(player, act, condition)
  Duel.RegisterEffect(Effect.Watcher{
    event = EVENT_PHASE_BEGINS, condition = condition or function(e) return e:GetEventValue() == PHASE_END end,
    operation = function(e, p)
      e:Remove()
      act(e, p)
    end,
  }, player)
end

-- Banishes cards until then. Those that stay banished meanwhile return to the field, or to the hand if they came from there.
function aux.BanishUntil(player, cards, condition, position)
  cards = Group.Of():Add(cards)
  Duel.Banish(cards, position, REASON_TEMPORARY)
  local away, moves = cards:Filter(Card.IsLocation, LOCATION_REMOVED), {}
  for card in away:Each() do moves[card] = card:GetMoveCount() end
  aux.Later(player, function()
    for card in away:Filter(function(card) return card:GetMoveCount() == moves[card] end):Each() do
      if card:IsPreviousLocation(LOCATION_HAND) then Duel.SendToHand(card, REASON_RETURN) else Duel.ReturnToField(card) end
    end
  end, condition)
  return away
end

-- Whether the deck has the cards that an effect or action draws.
function aux.HasCardsFor(effect, e, player)
  local draws = type(effect.draws) == "function" and effect.draws(e, player) or effect.draws
  return not draws or Duel.CountCards(player, LOCATION_DECK) >= draws
end

-- For "shuffle it into the Deck, then draw": a monster of the extra deck leaves an empty deck empty.
function aux.LeavesDraw(card, _, p) return Duel.Suppose(card, LOCATION_DECK, Duel.CountCards, p, LOCATION_DECK) > 0 end

-- The same for several of these cards: whether so many can go, and which ones the player chooses. With an empty deck, one that leaves a
-- draw is asked for first, unless there are too few others.
function aux.CanFeedDeck(cards, count, e, p) return #cards >= count and cards:Any(aux.LeavesDraw, e, p) end

function aux.SelectForDeck(cards, count, e, p)
  local feeding = cards:Filter(aux.LeavesDraw, e, p)
  local first = #cards - #feeding >= count and Duel.SelectFrom(p, feeding, 1, 1, SELECT_TO_DECK) or Group.Of()
  local missing = count - #first
  return first:Add(Duel.SelectFrom(p, cards:Without(first), missing, missing, SELECT_TO_DECK))
end

-- "... then you can draw": nobody is asked who could not.
function aux.MayDraw(player, text) return Duel.CountCards(player, LOCATION_DECK) > 0 and Duel.SelectYesNo(player, text) end

-- For the rest of the turn the other spells and traps in the column of a card are negated, on both sides.
function aux.NegateColumn(card, player)
  local column = card:GetColumn(player)
  if column < 0 then return end
  Duel.RegisterEffect(Effect.Continuous{
    code = EFFECT_NEGATED, targetRange = {LOCATION_SPELLTRAP, LOCATION_SPELLTRAP}, reset = RESET_PHASE + PHASE_END,
    filter = function(other) return other ~= card and other:IsFaceup() and other:GetColumn(player) == column end,
  }, player)
  Duel.Hint(HINT_ZONE, player, 0x100 << column | 0x1000000 << 4 - column)
end

-- Forbids a player something until the end of the turn, or as long as said. AIs can tell it by its text.
function aux.Forbid(player, code, filter, reset, text)
  Duel.RegisterEffect(Effect.Continuous{
    code = code, targetRange = {1, 0}, filter = filter, reset = reset or RESET_PHASE + PHASE_END, desc = text,
  }, player)
end

-- LOCATION_SZONE holds the field zone too. "Spell & Trap Zones" are the others.
function aux.IsInBackRow(card) return card:IsLocation(LOCATION_SZONE) and not card:IsLocation(LOCATION_FZONE) end

function aux.HasZone(_, player) return Duel.CountFreeZones(player, LOCATION_MZONE) > 0 end

-- A zone for one more card among the spells and traps. A spell that is played from the hand takes one itself.
function aux.HasSpellZone(e, player)
  local card = e:GetHandler()
  local isPlayed = card:IsLocation(LOCATION_HAND) and not card:IsMonster() and not card:IsType(TYPE_FIELD)
  return Duel.CountFreeZones(player, LOCATION_SZONE) > (isPlayed and 1 or 0)
end

-- A zone for a scale. Under most rules it is one of those for spells and traps, so that a spell from the hand must leave it free.
function aux.HasFreeScale(e, player)
  local free = Duel.GetFreeZones(player, LOCATION_PZONE)
  return free ~= 0 and (free & Duel.GetFreeZones(player, LOCATION_SZONE) == 0 or aux.HasSpellZone(e, player))
end

-- Takes a monster until the end phase. It goes back face-down, too. If something else is to be done with it then, a monster that
-- was turned face-down has been spared that.
function aux.Borrow(card, player, atEnd)
  if not card or not Duel.Borrow(card, player) then return false end
  local exits, isSame = card:GetExitCount(), aux.Remember(card)
  aux.Later(player, function()
    if card:GetExitCount() ~= exits then return end
    if atEnd and isSame() then atEnd(card) else Duel.GiveBack(card) end
  end)
  return true
end

local bearers = {}

-- Whether an equip spell can be equipped to the monster by another card's effect.
function aux.CanWear(bearer, card)
  card:Wake()
  return not bearers[card] or bearers[card](bearer)
end

-- Adds the effect of an equip spell that asks for nothing but a monster, or one that passes the filter and goes on passing it.
function aux.AddEquip(card, filter)
  bearers[card] = filter
  if filter then card:RegisterEffect(Effect.Continuous{code = EFFECT_EQUIPS_ONLY, targetRange = EQUIPPED, filter = filter}) end
  card:RegisterEffect(Effect.Activation{
    target = aux.Target(aux.AND(Card.IsFaceup, filter or aux.TRUE), LOCATION_MZONE, LOCATION_MZONE, 1, 1, SELECT_EQUIP),
    operation = function(e)
      local bearer = e:GetTargets():First()
      if not (bearer and Duel.Equip(e:GetHandler(), bearer)) then Duel.SendToGrave(e:GetHandler(), REASON_RULE) end
    end,
  })
end

---------------------------------------------------------------- another card's effect

-- The operation of an effect whose target is aux.CopyTarget.
function aux.RunCopy(e, p)
  local copied = e.copies[e:GetLink()]
  if copied and copied.operation then copied.operation(e, p) end
end

-- The effects of playing a card that could be used now.
local function copiesOf(card, e, p)
  local found = {}
  for _, copied in ipairs(card:GetActivations()) do
    local hasTargets = type(copied.target) == "table" and copied.target.can
    if copied.operation and copied.operation ~= aux.RunCopy and (not hasTargets or hasTargets(e, p)) and (not copied.possible or copied.possible(e, p))
      and aux.HasCardsFor(copied, e, p) then
      found[#found + 1] = copied
    end
  end
  return found
end

-- One of them; the player chooses where the card has several.
local function chooseCopy(card, e, p)
  local copies, texts = copiesOf(card, e, p), {}
  for i, copied in ipairs(copies) do texts[i] = aux.Stringid(card:GetCode(), copied.desc or 0) end
  return copies[#copies > 1 and Duel.SelectOption(p, table.unpack(texts)) or 1]
end

local PAYS = {[SELECT_BANISH] = Card.IsAbleToRemove, [SELECT_TO_GRAVE] = Card.IsAbleToGraveAsCost}

-- The player chooses a spell or trap, does "useUp" with it, and goes on with the targets of its activation. Its cost and
-- condition do not count.
function aux.CopyTarget(filter, own, other, what, useUp)
  local pays = PAYS[what]
  local function fits(card, e, p) return (not filter or filter(card, e, p)) and (not pays or pays(card)) and #copiesOf(card, e, p) > 0 end
  return {
    can = aux.Exists(fits, own, other),
    act = function(e, p)
      local card = Duel.Select(what or SELECT_OPERATE, p, fits, own, other, 1, 1, e:GetHandler(), e, p):First()
      local copied = card and chooseCopy(card, e, p)
      e.copies = e.copies or {}
      e.copies[e:GetLink()] = copied
      if not copied then return end
      e:AddCategory(copied.category or 0)
      Duel.Hint(HINT_CARD, p, card:GetCode())
      if useUp then useUp(card) end
      local choose = type(copied.target) == "table" and copied.target.act or copied.target
      if choose then choose(e, p) end
    end,
  }
end

-- A puzzle is lost when its player's turn ends.
function aux.BeginPuzzle()
  Duel.RegisterEffect(Effect.Watcher{
    event = EVENT_PHASE_BEGINS,
    condition = function(e) return e:GetEventValue() == PHASE_END and Duel.GetTurnPlayer() == 0 end,
    operation = function() Duel.SetLP(0, 0) end,
  }, 0)
end
