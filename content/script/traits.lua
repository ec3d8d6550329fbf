-- Abilities that cards of several families, or of a small group, share word for word.

-- With a Spellcaster, negates the first effect in a turn of an opponent's card that passes the filter.
function aux.AddWard(card, filter)
  card:RegisterEffect(Effect.Activation{})
  card:RegisterEffect(Effect.Watcher{
    event = EVENT_CHAIN_SOLVING, any = true, range = LOCATION_SZONE,
    condition = aux.AND(aux.StopsAnEffect, aux.AnswersOpponent(filter), aux.HasSpellcaster, function() return card:GetFlagEffect(1) == 0 end),
    operation = function() if Duel.NegateEffect() then card:RegisterFlagEffect(1, RESET_PHASE + PHASE_END) end end,
  })
end

-- Discarded from an empty field, it draws a card for each of the opponent's special summons from these places.
function aux.AddVisitorCount(card, places)
  local function watch(_, p)
    Duel.RegisterEffect(Effect.Watcher{
      event = EVENT_SPECIAL_SUMMONED, reset = RESET_PHASE + PHASE_END, operation = function() Duel.Draw(p, 1) end,
      filter = function(m) return m:IsSummonPlayer(1 - p) and m:IsPreviousLocation(places) end,
    }, p)
  end
  card:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_DRAW, cost = aux.DiscardSelf, operation = watch,
    condition = function(_, p) return Duel.CountCards(p, LOCATION_ONFIELD) == 0 end,
  })
end

-- Needs no tributes on an empty field, cannot be destroyed, uses its effect after a battle, and returns to the deck in the next standby phase.
function aux.AddAeonward(card, action, isOptional)
  card:RegisterEffect(Effect.Continuous{
    code = EFFECT_MAY_SKIP_TRIBUTES, range = LOCATION_HAND, condition = aux.HasNoMonsters,
  })
  for _, code in ipairs {EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE, EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, EFFECT_SPARES_ITS_PLAYER} do
    card:RegisterEffect(Effect.Continuous{code = code})
  end
  local HAS_FOUGHT = 1
  card:RegisterEffect(Effect.Watcher{
    event = EVENT_DAMAGE_CALCULATED, any = true, range = LOCATION_MZONE,
    condition = function() return Duel.GetAttacker() == card or Duel.GetAttackTarget() == card end,
    operation = function() card:RegisterFlagEffect(HAS_FOUGHT, RESET_PHASE + PHASE_END) end,
  })
  card:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, must = not isOptional,
    condition = function(e) return e:GetEventValue() == PHASE_BATTLE and card:HasFlagEffect(HAS_FOUGHT) end,
  }, action))
  card:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, must = true, category = CATEGORY_TO_DECK,
    condition = aux.OwnPhase(PHASE_STANDBY),
    operation = function(e) Duel.SendToDeck(e:GetHandler()) end,
  })
end

-- Special summons a Gargantar to the other player's side, by tributing a monster there, or to the own side if that player has one.
function aux.AddGargantar(card)
  local function isGargantar(c) return c:IsFaceup() and c:IsSetCard(0x1D7) end
  local function isMeal(m, e, p) return m:IsReleasable() and e:HasZone(p, m) end
  local function tributes(e, p) return Duel.Find(isMeal, p, 0, LOCATION_MZONE, nil, e, p) end

  card:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, toOther = true, makesRoom = true, position = POS_FACEUP_ATTACK,
    condition = function(e, p) return #tributes(e, p) > 0 and not Duel.Has(isGargantar, p, 0, LOCATION_MZONE) end,
    cost = function(e, p)
      local chosen = Duel.SelectFrom(p, tributes(e, p), 1, 1, SELECT_RELEASE, true)
      if #chosen == 0 then return false end
      Duel.Release(chosen)
    end,
  })
  card:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, position = POS_FACEUP_ATTACK,
    condition = function(_, p) return Duel.Has(isGargantar, p, 0, LOCATION_MZONE) and not Duel.Has(isGargantar, p, LOCATION_MZONE) end,
  })
end

-- Counter traps that negate summons and activations and destroy the card. The price is a cost; the checks say what is answered.
function aux.AddVerdict(card, price, answersLink, answersSummon)
  card:RegisterEffect(Effect.Activation{
    event = EVENT_CHAINING, category = CATEGORY_NEGATE | CATEGORY_DESTROY,
    condition = answersLink, cost = price, operation = aux.NegateAndDestroy,
  })
  card:RegisterEffect(Effect.Activation{
    event = EVENT_SUMMONING, category = CATEGORY_NEGATE | CATEGORY_DESTROY,
    condition = answersSummon, cost = price,
    operation = function() Duel.NegateSummon(REASON_DESTROY) end,
  })
end

-- Bylaws can be played from the hand if the condition holds. That forbids the monster effects which pass the filter, until the next turn ends.
function aux.AddBylaw(card, entries, condition, isBarred, hint)
  card:RegisterEffect(Effect.Continuous{code = EFFECT_PLAYED_FROM_HAND, range = LOCATION_HAND, condition = condition})
  card:RegisterEffect(Effect.Activation({
    count = 1, key = 1,
    cost = function(e, p)
      if not aux.WasPlayedFromHand(e) then return end
      aux.Forbid(p, EFFECT_CANNOT_ACTIVATE, aux.AND(Card.IsMonster, isBarred), {RESET_PHASE + PHASE_END, 2}, aux.Stringid(card:GetCode(), hint))
    end,
  }, entries))
end

-- Hand traps that are discarded to negate an effect of a certain kind.
function aux.AddInterruption(card, categories)
  card:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_NEGATE,
    condition = function() return aux.LinkWould(categories) end,
    cost = aux.DiscardSelf,
    operation = function() Duel.NegateEffect() end,
  })
end

-- Frostjaw and Emberjaw: the monster that it attacks is sent to the graveyard, if its player controls another monster.
function aux.AddJawBite(card)
  card:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_STEP_BEGINS, any = true, must = true, category = CATEGORY_TO_GRAVE,
    condition = function(_, p) return Duel.GetAttacker() == card and Duel.GetAttackTarget() ~= nil and Duel.CountCards(p, LOCATION_MZONE) >= 2 end,
    operation = function() Duel.SendToGrave(Duel.GetAttackTarget()) end,
  })
end

-- "Your opponent's monsters cannot attack other monsters you control", or only those that pass the filter.
function aux.AddGuard(card, filter)
  card:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_BE_ATTACKED, targetRange = {LOCATION_MZONE, 0},
    filter = function(other) return other ~= card and (not filter or filter(other)) end,
  })
end

-- "If you control no monsters" and the like: summons itself from the hand without a chain.
function aux.AddOwnWay(card, condition, position)
  card:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, position = position,
    condition = function(e, p) return condition(p, e:GetHandler()) end,
  })
end

-- "If this card in the Monster Zone is destroyed: you can place it in your Pendulum Zone."
function aux.AddReturnAsScale(card)
  card:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_DESTROYED, condition = function() return card:IsPreviousLocation(LOCATION_MZONE) end,
    possible = aux.HasFreeScale, operation = function(e) if e:IsRelated(card) then Duel.PlaceScale(card) end end,
  })
end

-- Spirits return to the hand at the end of the turn in which they were normal summoned or flipped.
function aux.AddSpirit(card)
  card:RegisterEffect(Effect.Watcher{
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIPPED},
    operation = function() aux.AtEndPhase(card, function() if card:IsFaceup() and not card:IsDisabled() then Duel.SendToHand(card) end end) end,
  })
end

-- Union monsters: once a turn it equips itself to a monster that passes the filter, or is summoned back. It is destroyed in that monster's place.
function aux.AddUnion(card, filter)
  local once = aux.OncePerTurn(card)
  card:RegisterEffect(Effect.Ignition{
    range = LOCATION_MZONE, cost = once, possible = aux.HasSpellZone,
    target = aux.Target(function(m) return m ~= card and m:IsFaceup() and filter(m) end, LOCATION_MZONE, 0, 1, 1, SELECT_EQUIP),
    operation = function(e)
      local bearer = e:GetTargets():First()
      if bearer and e:IsRelated(card) then Duel.Equip(card, bearer) end
    end,
  })
  card:RegisterEffect(Effect.Ignition{
    range = LOCATION_SZONE, category = CATEGORY_SPECIAL_SUMMON, cost = once, possible = aux.CanSummonSelf, operation = aux.SummonSelf(),
  })
  card:RegisterEffect(Effect.Continuous{
    code = EFFECT_REPLACES_DESTRUCTION, targetRange = EQUIPPED, must = true,
    condition = function() return card:IsDestructable() end, operation = function() Duel.Destroy(card) end,
  })
end

-- Cannot attack in the turn it is summoned, and can attack directly while its player controls the Chalkfolk's wall.
function aux.AddChalkfolk(card)
  local function hasWall(self) return Duel.Has(function(c) return c:IsFaceup() and c:IsCode(217200) end, self:GetControler(), LOCATION_SZONE) end
  card:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, filter = aux.IsSummonedThisTurn})
  card:RegisterEffect(Effect.Watcher{event = EVENT_FLIP_SUMMONED, operation = function() aux.Change(card, EFFECT_CANNOT_ATTACK) end})
  card:RegisterEffect(Effect.Continuous{code = EFFECT_CAN_ATTACK_DIRECTLY, filter = hasWall})
  return hasWall
end

-- A continuous trap whose activation summons it as a monster, with the given values.
-- "more" may hold a category, a count, a key, times, and an operation that follows the summon.
function aux.AddTrapMonster(card, values, more)
  if card:GetOriginalType() & TYPE_TRAP_MONSTER == 0 then error("the type of a trap monster has to include " .. TYPE_TRAP_MONSTER, 2) end
  more = more or {}
  local isComing = false -- what forbids some summons has to know what it will be
  local function isMonster() return isComing or card:IsLocation(LOCATION_MZONE) end
  local function comes(act)
    return function(e, p)
      isComing = true
      local result = act(e, p)
      isComing = false
      return result
    end
  end
  for code, value in pairs(values) do card:RegisterEffect(Effect.Continuous{code = code, value = value, range = 0, condition = isMonster}) end
  card:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | (more.category or 0), possible = comes(aux.CanSummonSelf), count = more.count, key = more.key, times = more.times,
    operation = function(e, p)
      if not comes(aux.SummonSelf())(e, p) then
        if e:IsRelated(card) then Duel.SendToGrave(card, REASON_RULE) end
        return
      end
      if more.operation then more.operation(e, p) end
    end,
  })
end

-- The churchyard angels that mill both decks when they are sent from the hand or deck.
function aux.AddDiggingAngel(card)
  card:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK,
    condition = function() return card:IsPreviousLocation(LOCATION_HAND | LOCATION_DECK) end,
    possible = function(_, p) return Duel.CountCards(p, LOCATION_DECK) >= 5 and Duel.CountCards(p, 0, LOCATION_DECK) >= 5 end,
    operation = function(_, p) Duel.SendToGrave(Duel.GetTopCards(p, 5):Add(Duel.GetTopCards(1 - p, 5))) end,
  })
end

-- The churchyard angels that put cards from the graveyards back into the decks.
function aux.AddTidyingAngel(card)
  local function isOther(other) return other ~= card end
  card:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardCost(aux.IsEarthFairy)}, aux.SummonsItself()))
  card:RegisterEffect(Effect.Quick({
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, cost = aux.BanishSelf,
  }, aux.ReturnsToDeck(isOther, LOCATION_GRAVE, LOCATION_GRAVE, 3)))
end

-- A cherub leaves the hand with another Fairy to counter a card that passes the filter.
function aux.AddHushingCherub(card, filter)
  card:RegisterEffect(Effect.Quick({
    range = LOCATION_HAND, condition = aux.AnswersOpponent(filter), cost = aux.Both(aux.SendSelf, aux.SendCost(aux.IsFairy, LOCATION_HAND)),
  }, aux.CountersAndDestroys()))
end

-- Special summoned from the hand by banishing a monster of each of the attributes from the graveyard.
function aux.AddTwilightWay(card, entries, ...)
  card:EnableReviveLimit()
  local prices = {}
  for i, attribute in ipairs {...} do
    prices[i] = aux.BanishCost(function(m) return m:IsMonster() and m:IsAttribute(attribute) end, LOCATION_GRAVE)
  end
  local price = aux.Both(table.unpack(prices))
  card:RegisterEffect(Effect.Procedure(entries, {range = LOCATION_HAND, cost = price}))
end

function aux.AddTwilightDrake(card, attribute, twin)
  aux.AddTwilightWay(card, {count = 1, key = 1}, attribute)
  card:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, condition = aux.CameFromField}, aux.Searches(function(m) return m:IsCode(twin) end)))
end

-- "When this card leaves the field, destroy that monster." Gives a function that names the monster; the bond ends when that leaves,
-- is turned face-down or becomes equipment.
function aux.AddBond(card)
  local bound, isSame
  card:RegisterEffect(Effect.Watcher{
    event = EVENT_LEFT_FIELD,
    operation = function()
      if bound and isSame() and not card:WasNegated() then Duel.Destroy(bound) end
      bound = nil
    end,
  })
  return function(monster)
    bound, isSame = monster, aux.Remember(monster)
    Duel.SetCardTarget(card, monster)
  end
end
