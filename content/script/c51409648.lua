-- Korvath in Feathers
local s, id = GetID()

function s.isKorvath(m, e) return m:IsCode(68468459) and (m:IsCanBeSpecialSummoned() or aux.CanSummonSelf(e)) end

function s.shoutDown(_, p)
  if Duel.NegateEffect() and Duel.Has(aux.CanBeReached, p, LOCATION_MZONE, LOCATION_MZONE) and Duel.SelectYesNo(p, aux.Stringid(id, 2)) then
    Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, LOCATION_MZONE, LOCATION_MZONE))
  end
end

function s.molt(e, p)
  if not e:IsRelated(e:GetHandler()) or #e:GetTargets() == 0 then return end
  local pair = e:GetTargets():Add(e:GetHandler())
  local risen = Duel.SelectFrom(p, pair:Filter(aux.CanSummon()), 1, 1, SELECT_SPECIAL_SUMMON)
  if Duel.SpecialSummon(risen, p) > 0 then Duel.Banish(pair:Without(risen)) end
end

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 68468459, function(m) return m:IsRace(RACE_BEAST | RACE_BEAST_WARRIOR | RACE_WIND_BEAST) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, count = 1, key = 1, category = CATEGORY_NEGATE | CATEGORY_TO_HAND,
    condition = function() return Duel.GetChainCard():IsType(TYPES_EXTRA_DECK) end, operation = s.shoutDown,
  })
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_BANISH | CATEGORY_FROM_GRAVE,
    condition = function(_, p) return Duel.GetTurnPlayer() ~= p end, target = aux.Target(s.isKorvath, LOCATION_GRAVE, 0), operation = s.molt,
  })
end
