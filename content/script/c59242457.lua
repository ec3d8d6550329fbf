-- Cloisteria Choir in Full Voice
local s, id = GetID()

function s.isVoice(m) return m:IsSetCard(0x172) and m:IsType(TYPE_XYZ) and m:IsRank(4) end

function s.stepForward(e, p)
  local c = e:GetHandler()
  if not e:IsRelated(c) then return end
  local soloist = Duel.SelectFrom(p, c:GetOverlayGroup():Filter(s.isVoice), 1, 1, SELECT_TO_DECK):First()
  if not soloist then return end
  Duel.SendToDeck(soloist, SEQ_DECKTOP)
  if soloist:GetOwner() == p and aux.CanProfessAs(soloist, p, c) and Duel.SelectYesNo(p, aux.Stringid(id, 2)) then aux.ProfessAs(soloist, p, c) end
end

function s.initial_effect(c)
  aux.AddXyzProcedureLevelFree(c, s.isVoice, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_EXTRA_ATTACKS, value = 1})
  c:RegisterEffect(Effect.Quick{
    count = 1, category = CATEGORY_BANISH, cost = aux.DetachCost(1), possible = aux.Exists(Card.IsAbleToRemove, 0, LOCATION_ONFIELD),
    operation = function(_, p) Duel.Banish(Duel.Select(SELECT_BANISH, p, Card.IsAbleToRemove, 0, LOCATION_ONFIELD)) end,
  })
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, desc = 1, category = CATEGORY_SPECIAL_SUMMON, condition = aux.AnswersOpponent(),
    possible = function() return c:GetOverlayGroup():Any(s.isVoice) end, operation = s.stepForward,
  })
end
