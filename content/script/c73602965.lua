-- Mazegild Butler, Never Far
local s, id = GetID()

function s.isResident(m) return aux.IsMazegild(m) and m:IsMonster() and not m:IsCode(id) end
function s.canSummon(_, p) return Duel.Has(aux.CanSummon(s.isResident), p, LOCATION_HAND) end
function s.canSet(_, p) return Duel.Has(aux.CanSet(aux.IsNormalTrap), p, LOCATION_HAND) end

function s.serve(e, p)
  if s.canSet(e, p) and (not s.canSummon(e, p) or Duel.SelectOption(p, TEXT_SPECIAL_SUMMON, TEXT_SET) == 2) then
    local trap = aux.SetFrom(p, aux.IsNormalTrap, LOCATION_HAND)
    if trap then aux.Change(trap, EFFECT_USABLE_WHEN_SET) end
  else
    aux.SummonFrom(p, s.isResident, LOCATION_HAND)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND | LOCATION_MZONE, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON,
    times = TIMING_MAIN_PHASE_ENDS | TIMING_SUMMONED | TIMING_SPECIAL_SUMMONED, condition = aux.InMainPhase,
    cost = aux.SendSelf, possible = aux.OR(s.canSummon, s.canSet), operation = s.serve,
  })
  c:RegisterEffect(Effect.Quick({
    event = EVENT_CHAINING, range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, condition = aux.AnswersOpponent(Card.IsTrap),
  }, aux.SummonsItself()))
end
