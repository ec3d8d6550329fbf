-- Tidebell Kraken in the Belfry
local s = GetID()

function s.isBack(card) return card:IsPreviousLocation(LOCATION_ONFIELD) end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, function(m) return m:IsSynchroAttribute(ATTRIBUTE_WATER) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(aux.EachTime(EVENT_SENT_TO_HAND, s.isBack, function(count) aux.Change(c, EFFECT_ADD_ATTACK, 200 * count, RESET_LEAVE) end))
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_TO_HAND, possible = aux.Exists(nil, LOCATION_ONFIELD),
    operation = function(_, p) Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, LOCATION_ONFIELD, 0, 1, 1, c)) end,
  })
end
