-- Lodger Who Is Never In
local s = GetID()

function s.goOut(e, p)
  if not e:IsRelated(e:GetHandler()) then return end
  aux.BanishUntil(p, Duel.PickAtRandom(p, Duel.GetCards(p, 0, LOCATION_HAND), 1):Add(e:GetHandler()), aux.OwnPhase(PHASE_STANDBY))
end

function s.moveOut(e)
  if e:IsRelated(e:GetHandler()) then Duel.SendToDeck(e:GetTargets():Add(e:GetHandler()), SEQ_DECKSHUFFLE) end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    count = 1, key = 1, category = CATEGORY_BANISH, condition = aux.InMainPhase,
    possible = aux.Exists(Card.IsAbleToRemove, 0, LOCATION_HAND), operation = s.goOut,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, desc = 1, count = 1, key = 2, condition = aux.TheirPhase(PHASE_STANDBY),
    target = aux.Target(Card.IsFaceup, LOCATION_REMOVED, 0, 1, 1, SELECT_TO_GRAVE),
    operation = function(e) Duel.SendToGrave(e:GetTargets(), REASON_RETURN) end,
  })
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, desc = 2, count = 1, key = 3, operation = s.moveOut,
  }, aux.ReturnsToDeck(function(card) return card ~= c end, LOCATION_GRAVE, LOCATION_GRAVE)))
end
